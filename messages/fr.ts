import enums from "./fr/enums.json";
import errors from "./fr/errors.json";
import access from "./fr/mobile/access.json";
import account from "./fr/mobile/account.json";
import actions from "./fr/mobile/actions.json";
import announcements from "./fr/mobile/announcements.json";
import assemblies from "./fr/mobile/assemblies.json";
import cancel from "./fr/mobile/cancel.json";
import cash from "./fr/mobile/cash.json";
import cashed from "./fr/mobile/cashed.json";
import categoryPicker from "./fr/mobile/categoryPicker.json";
import choosePassword from "./fr/mobile/choosePassword.json";
import chooseResidence from "./fr/mobile/chooseResidence.json";
import collections from "./fr/mobile/collections.json";
import contribution from "./fr/mobile/contribution.json";
import copy from "./fr/mobile/copy.json";
import correctionsAgain from "./fr/mobile/corrections/again.json";
import correctionsBulk from "./fr/mobile/corrections/bulk.json";
import correctionsCategories from "./fr/mobile/corrections/categories.json";
import correctionsCollection from "./fr/mobile/corrections/collection.json";
import correctionsCollections from "./fr/mobile/corrections/collections.json";
import correctionsDate from "./fr/mobile/corrections/date.json";
import correctionsDeposit from "./fr/mobile/corrections/deposit.json";
import correctionsExpense from "./fr/mobile/corrections/expense.json";
import correctionsExpenses from "./fr/mobile/corrections/expenses.json";
import correctionsExport from "./fr/mobile/corrections/export.json";
import correctionsHistory from "./fr/mobile/corrections/history.json";
import correctionsWords from "./fr/mobile/corrections/index.json";
import correctionsLetters from "./fr/mobile/corrections/letters.json";
import correctionsName from "./fr/mobile/corrections/name.json";
import correctionsPaper from "./fr/mobile/corrections/paper.json";
import correctionsReason from "./fr/mobile/corrections/reason.json";
import correctionsRefundForm from "./fr/mobile/corrections/refundForm.json";
import correctionsRefunds from "./fr/mobile/corrections/refunds.json";
import correctionsRule from "./fr/mobile/corrections/rule.json";
import correctionsSupplier from "./fr/mobile/corrections/supplier.json";
import correctionsSupplierRefundForm from "./fr/mobile/corrections/supplierRefundForm.json";
import correctionsSupplierRefunds from "./fr/mobile/corrections/supplierRefunds.json";
import correctionsWorker from "./fr/mobile/corrections/worker.json";
import correctionsWorkerForm from "./fr/mobile/corrections/workerForm.json";
import correctionsWorkers from "./fr/mobile/corrections/workers.json";
import deposit from "./fr/mobile/deposit.json";
import deposits from "./fr/mobile/deposits.json";
import document from "./fr/mobile/document.json";
import documents from "./fr/mobile/documents.json";
import expense from "./fr/mobile/expense.json";
import expenseForm from "./fr/mobile/expenseForm.json";
import expenses from "./fr/mobile/expenses.json";
import fileDocument from "./fr/mobile/fileDocument.json";
import files from "./fr/mobile/files.json";
import followUp from "./fr/mobile/followUp.json";
import forgot from "./fr/mobile/forgot.json";
import form from "./fr/mobile/form.json";
import history from "./fr/mobile/history.json";
import home from "./fr/mobile/home.json";
import mobileWords from "./fr/mobile/index.json";
import letter from "./fr/mobile/letter.json";
import lock from "./fr/mobile/lock.json";
import meetings from "./fr/mobile/meetings.json";
import more from "./fr/mobile/more.json";
import myAccount from "./fr/mobile/myAccount.json";
import news from "./fr/mobile/news.json";
import notice from "./fr/mobile/notice.json";
import notifications from "./fr/mobile/notifications.json";
import office from "./fr/mobile/office.json";
import owner from "./fr/mobile/owner.json";
import owners from "./fr/mobile/owners.json";
import papers from "./fr/mobile/papers.json";
import password from "./fr/mobile/password.json";
import payeePicker from "./fr/mobile/payeePicker.json";
import payment from "./fr/mobile/payment.json";
import payments from "./fr/mobile/payments.json";
import people from "./fr/mobile/people.json";
import picker from "./fr/mobile/picker.json";
import pot from "./fr/mobile/pot.json";
import problem from "./fr/mobile/problem.json";
import reason from "./fr/mobile/reason.json";
import receipt from "./fr/mobile/receipt.json";
import record from "./fr/mobile/record.json";
import remind from "./fr/mobile/remind.json";
import reminders from "./fr/mobile/reminders.json";
import repair from "./fr/mobile/repair.json";
import repairComplete from "./fr/mobile/repairComplete.json";
import repairNote from "./fr/mobile/repairNote.json";
import repairs from "./fr/mobile/repairs.json";
import requests from "./fr/mobile/requests.json";
import residence from "./fr/mobile/residence.json";
import residenceSwitch from "./fr/mobile/residenceSwitch.json";
import restart from "./fr/mobile/restart.json";
import secondStep from "./fr/mobile/secondStep.json";
import secret from "./fr/mobile/secret.json";
import setupAccessAll from "./fr/mobile/setup/accessAll.json";
import setupAmount from "./fr/mobile/setup/amount.json";
import setupAttach from "./fr/mobile/setup/attach.json";
import setupBatch from "./fr/mobile/setup/batch.json";
import setupBoard from "./fr/mobile/setup/board.json";
import setupBuildings from "./fr/mobile/setup/buildings.json";
import setupChanges from "./fr/mobile/setup/changes.json";
import setupCorrection from "./fr/mobile/setup/correction.json";
import setupExport from "./fr/mobile/setup/export.json";
import setupFilter from "./fr/mobile/setup/filter.json";
import setupHistory from "./fr/mobile/setup/history.json";
import setupImport from "./fr/mobile/setup/import.json";
import setupWords from "./fr/mobile/setup/index.json";
import setupLookup from "./fr/mobile/setup/lookup.json";
import setupMandate from "./fr/mobile/setup/mandate.json";
import setupName from "./fr/mobile/setup/name.json";
import setupNotices from "./fr/mobile/setup/notices.json";
import setupOwnAmount from "./fr/mobile/setup/ownAmount.json";
import setupOwner from "./fr/mobile/setup/owner.json";
import setupOwnerActions from "./fr/mobile/setup/ownerActions.json";
import setupOwnerPicker from "./fr/mobile/setup/ownerPicker.json";
import setupOwners from "./fr/mobile/setup/owners.json";
import setupReason from "./fr/mobile/setup/reason.json";
import setupStart from "./fr/mobile/setup/start.json";
import setupType from "./fr/mobile/setup/type.json";
import setupTypeForm from "./fr/mobile/setup/typeForm.json";
import setupUnit from "./fr/mobile/setup/unit.json";
import setupUnitActions from "./fr/mobile/setup/unitActions.json";
import setupUnits from "./fr/mobile/setup/units.json";
import signIn from "./fr/mobile/signIn.json";
import simple from "./fr/mobile/simple.json";
import smallCash from "./fr/mobile/smallCash.json";
import statement from "./fr/mobile/statement.json";
import states from "./fr/mobile/states.json";
import subscription from "./fr/mobile/subscription.json";
import supplier from "./fr/mobile/supplier.json";
import suppliers from "./fr/mobile/suppliers.json";
import tab from "./fr/mobile/tab.json";
import unit from "./fr/mobile/unit.json";
import units from "./fr/mobile/units.json";
import upkeep from "./fr/mobile/upkeep.json";
import withdrawal from "./fr/mobile/withdrawal.json";
import syndicsAccount from "./fr/syndics/account.json";
import syndicsActivity from "./fr/syndics/activity.json";
import syndicsAnnouncements from "./fr/syndics/announcements.json";
import syndicsAssemblies from "./fr/syndics/assemblies.json";
import syndicsAuth from "./fr/syndics/auth.json";
import syndicsBanners from "./fr/syndics/banners.json";
import syndicsBoard from "./fr/syndics/board.json";
import syndicsBudget from "./fr/syndics/budget.json";
import syndicsContracts from "./fr/syndics/contracts.json";
import syndicsDocuments from "./fr/syndics/documents.json";
import syndicsEquipment from "./fr/syndics/equipment.json";
import syndicsExpenses from "./fr/syndics/expenses.json";
import syndicsHome from "./fr/syndics/home.json";
import syndicsMustRead from "./fr/syndics/mustRead.json";
import syndicsNav from "./fr/syndics/nav.json";
import syndicsNews from "./fr/syndics/news.json";
import syndicsNotifications from "./fr/syndics/notifications.json";
import syndicsPeople from "./fr/syndics/people.json";
import syndicsPot from "./fr/syndics/pot.json";
import syndicsReminders from "./fr/syndics/reminders.json";
import syndicsRepairs from "./fr/syndics/repairs.json";
import syndicsReports from "./fr/syndics/reports.json";
import syndicsResidenceDeletion from "./fr/syndics/residenceDeletion.json";
import syndicsResidenceDetails from "./fr/syndics/residenceDetails.json";
import syndicsResidenceStart from "./fr/syndics/residenceStart.json";
import syndicsSettings from "./fr/syndics/settings.json";
import syndicsSetup from "./fr/syndics/setup.json";
import syndicsSubscription from "./fr/syndics/subscription.json";
import syndicsSuppliers from "./fr/syndics/suppliers.json";
import syndicsSupport from "./fr/syndics/support.json";
import syndicsTeam from "./fr/syndics/team.json";
import syndicsUnitAccounts from "./fr/syndics/unitAccounts.json";
import syndicsUnitForm from "./fr/syndics/unitForm.json";
import syndicsUnitTypes from "./fr/syndics/unitTypes.json";
import syndicsWorkers from "./fr/syndics/workers.json";

/** The whole French catalog: a file's path is the path of its keys. */
export default {
  enums,
  errors,
  mobile: {
    ...mobileWords,
    access,
    account,
    actions,
    announcements,
    assemblies,
    cancel,
    cash,
    cashed,
    categoryPicker,
    choosePassword,
    chooseResidence,
    collections,
    contribution,
    copy,
    corrections: {
      ...correctionsWords,
      again: correctionsAgain,
      bulk: correctionsBulk,
      categories: correctionsCategories,
      collection: correctionsCollection,
      collections: correctionsCollections,
      date: correctionsDate,
      deposit: correctionsDeposit,
      expense: correctionsExpense,
      expenses: correctionsExpenses,
      export: correctionsExport,
      history: correctionsHistory,
      letters: correctionsLetters,
      name: correctionsName,
      paper: correctionsPaper,
      reason: correctionsReason,
      refundForm: correctionsRefundForm,
      refunds: correctionsRefunds,
      rule: correctionsRule,
      supplier: correctionsSupplier,
      supplierRefundForm: correctionsSupplierRefundForm,
      supplierRefunds: correctionsSupplierRefunds,
      worker: correctionsWorker,
      workerForm: correctionsWorkerForm,
      workers: correctionsWorkers,
    },
    deposit,
    deposits,
    document,
    documents,
    expense,
    expenseForm,
    expenses,
    fileDocument,
    files,
    followUp,
    forgot,
    form,
    history,
    home,
    letter,
    lock,
    meetings,
    more,
    myAccount,
    news,
    notice,
    notifications,
    office,
    owner,
    owners,
    papers,
    password,
    payeePicker,
    payment,
    payments,
    people,
    picker,
    pot,
    problem,
    reason,
    receipt,
    record,
    remind,
    reminders,
    repair,
    repairComplete,
    repairNote,
    repairs,
    requests,
    residence,
    residenceSwitch,
    restart,
    secondStep,
    secret,
    setup: {
      ...setupWords,
      accessAll: setupAccessAll,
      amount: setupAmount,
      attach: setupAttach,
      batch: setupBatch,
      board: setupBoard,
      buildings: setupBuildings,
      changes: setupChanges,
      correction: setupCorrection,
      export: setupExport,
      filter: setupFilter,
      history: setupHistory,
      import: setupImport,
      lookup: setupLookup,
      mandate: setupMandate,
      name: setupName,
      notices: setupNotices,
      ownAmount: setupOwnAmount,
      owner: setupOwner,
      ownerActions: setupOwnerActions,
      ownerPicker: setupOwnerPicker,
      owners: setupOwners,
      reason: setupReason,
      start: setupStart,
      type: setupType,
      typeForm: setupTypeForm,
      unit: setupUnit,
      unitActions: setupUnitActions,
      units: setupUnits,
    },
    signIn,
    simple,
    smallCash,
    statement,
    states,
    subscription,
    supplier,
    suppliers,
    tab,
    unit,
    units,
    upkeep,
    withdrawal,
  },
  syndics: {
    account: syndicsAccount,
    activity: syndicsActivity,
    announcements: syndicsAnnouncements,
    assemblies: syndicsAssemblies,
    auth: syndicsAuth,
    banners: syndicsBanners,
    board: syndicsBoard,
    budget: syndicsBudget,
    contracts: syndicsContracts,
    documents: syndicsDocuments,
    equipment: syndicsEquipment,
    expenses: syndicsExpenses,
    home: syndicsHome,
    mustRead: syndicsMustRead,
    nav: syndicsNav,
    news: syndicsNews,
    notifications: syndicsNotifications,
    people: syndicsPeople,
    pot: syndicsPot,
    reminders: syndicsReminders,
    repairs: syndicsRepairs,
    reports: syndicsReports,
    residenceDeletion: syndicsResidenceDeletion,
    residenceDetails: syndicsResidenceDetails,
    residenceStart: syndicsResidenceStart,
    settings: syndicsSettings,
    setup: syndicsSetup,
    subscription: syndicsSubscription,
    suppliers: syndicsSuppliers,
    support: syndicsSupport,
    team: syndicsTeam,
    unitAccounts: syndicsUnitAccounts,
    unitForm: syndicsUnitForm,
    unitTypes: syndicsUnitTypes,
    workers: syndicsWorkers,
  },
};

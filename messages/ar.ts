/*
 * Gathers the Arabic texts from their JSON files into one object with the shape of the French
 * catalog. Each file is imported under a flat name and then put at the place that its path gives
 * it, so a key such as syndics.support.sessions.title is found in syndics/support.json under
 * sessions.title. French is imported as a type only: it sets the shape to be met, and none of its
 * texts are loaded from here. The imports are static, so whoever loads this module gets the whole
 * language at once.
 */
import enums from "./ar/enums.json";
import errors from "./ar/errors.json";
import access from "./ar/mobile/access.json";
import account from "./ar/mobile/account.json";
import actions from "./ar/mobile/actions.json";
import announcements from "./ar/mobile/announcements.json";
import assemblies from "./ar/mobile/assemblies.json";
import cancel from "./ar/mobile/cancel.json";
import cash from "./ar/mobile/cash.json";
import cashed from "./ar/mobile/cashed.json";
import categoryPicker from "./ar/mobile/categoryPicker.json";
import choosePassword from "./ar/mobile/choosePassword.json";
import chooseResidence from "./ar/mobile/chooseResidence.json";
import collections from "./ar/mobile/collections.json";
import contribution from "./ar/mobile/contribution.json";
import copy from "./ar/mobile/copy.json";
import correctionsAgain from "./ar/mobile/corrections/again.json";
import correctionsBulk from "./ar/mobile/corrections/bulk.json";
import correctionsCategories from "./ar/mobile/corrections/categories.json";
import correctionsCollection from "./ar/mobile/corrections/collection.json";
import correctionsCollections from "./ar/mobile/corrections/collections.json";
import correctionsDate from "./ar/mobile/corrections/date.json";
import correctionsDeposit from "./ar/mobile/corrections/deposit.json";
import correctionsExpense from "./ar/mobile/corrections/expense.json";
import correctionsExpenses from "./ar/mobile/corrections/expenses.json";
import correctionsExport from "./ar/mobile/corrections/export.json";
import correctionsHistory from "./ar/mobile/corrections/history.json";
import correctionsWords from "./ar/mobile/corrections/index.json";
import correctionsLetters from "./ar/mobile/corrections/letters.json";
import correctionsName from "./ar/mobile/corrections/name.json";
import correctionsPaper from "./ar/mobile/corrections/paper.json";
import correctionsReason from "./ar/mobile/corrections/reason.json";
import correctionsRefundForm from "./ar/mobile/corrections/refundForm.json";
import correctionsRefunds from "./ar/mobile/corrections/refunds.json";
import correctionsRule from "./ar/mobile/corrections/rule.json";
import correctionsSupplier from "./ar/mobile/corrections/supplier.json";
import correctionsSupplierRefundForm from "./ar/mobile/corrections/supplierRefundForm.json";
import correctionsSupplierRefunds from "./ar/mobile/corrections/supplierRefunds.json";
import correctionsWorker from "./ar/mobile/corrections/worker.json";
import correctionsWorkerForm from "./ar/mobile/corrections/workerForm.json";
import correctionsWorkers from "./ar/mobile/corrections/workers.json";
import deposit from "./ar/mobile/deposit.json";
import deposits from "./ar/mobile/deposits.json";
import document from "./ar/mobile/document.json";
import documents from "./ar/mobile/documents.json";
import expense from "./ar/mobile/expense.json";
import expenseForm from "./ar/mobile/expenseForm.json";
import expenses from "./ar/mobile/expenses.json";
import fileDocument from "./ar/mobile/fileDocument.json";
import files from "./ar/mobile/files.json";
import followUp from "./ar/mobile/followUp.json";
import forgot from "./ar/mobile/forgot.json";
import form from "./ar/mobile/form.json";
import history from "./ar/mobile/history.json";
import home from "./ar/mobile/home.json";
import mobileWords from "./ar/mobile/index.json";
import letter from "./ar/mobile/letter.json";
import lock from "./ar/mobile/lock.json";
import meetings from "./ar/mobile/meetings.json";
import more from "./ar/mobile/more.json";
import myAccount from "./ar/mobile/myAccount.json";
import news from "./ar/mobile/news.json";
import notice from "./ar/mobile/notice.json";
import notifications from "./ar/mobile/notifications.json";
import office from "./ar/mobile/office.json";
import owner from "./ar/mobile/owner.json";
import owners from "./ar/mobile/owners.json";
import papers from "./ar/mobile/papers.json";
import password from "./ar/mobile/password.json";
import payeePicker from "./ar/mobile/payeePicker.json";
import payment from "./ar/mobile/payment.json";
import payments from "./ar/mobile/payments.json";
import people from "./ar/mobile/people.json";
import picker from "./ar/mobile/picker.json";
import pot from "./ar/mobile/pot.json";
import problem from "./ar/mobile/problem.json";
import reason from "./ar/mobile/reason.json";
import receipt from "./ar/mobile/receipt.json";
import record from "./ar/mobile/record.json";
import remind from "./ar/mobile/remind.json";
import reminders from "./ar/mobile/reminders.json";
import repair from "./ar/mobile/repair.json";
import repairComplete from "./ar/mobile/repairComplete.json";
import repairNote from "./ar/mobile/repairNote.json";
import repairs from "./ar/mobile/repairs.json";
import requests from "./ar/mobile/requests.json";
import residence from "./ar/mobile/residence.json";
import residenceSwitch from "./ar/mobile/residenceSwitch.json";
import restart from "./ar/mobile/restart.json";
import secondStep from "./ar/mobile/secondStep.json";
import secret from "./ar/mobile/secret.json";
import setupAccessAll from "./ar/mobile/setup/accessAll.json";
import setupAmount from "./ar/mobile/setup/amount.json";
import setupAttach from "./ar/mobile/setup/attach.json";
import setupBatch from "./ar/mobile/setup/batch.json";
import setupBoard from "./ar/mobile/setup/board.json";
import setupBuildings from "./ar/mobile/setup/buildings.json";
import setupChanges from "./ar/mobile/setup/changes.json";
import setupCorrection from "./ar/mobile/setup/correction.json";
import setupExport from "./ar/mobile/setup/export.json";
import setupFilter from "./ar/mobile/setup/filter.json";
import setupHistory from "./ar/mobile/setup/history.json";
import setupImport from "./ar/mobile/setup/import.json";
import setupWords from "./ar/mobile/setup/index.json";
import setupLookup from "./ar/mobile/setup/lookup.json";
import setupMandate from "./ar/mobile/setup/mandate.json";
import setupName from "./ar/mobile/setup/name.json";
import setupNotices from "./ar/mobile/setup/notices.json";
import setupOwnAmount from "./ar/mobile/setup/ownAmount.json";
import setupOwner from "./ar/mobile/setup/owner.json";
import setupOwnerActions from "./ar/mobile/setup/ownerActions.json";
import setupOwnerPicker from "./ar/mobile/setup/ownerPicker.json";
import setupOwners from "./ar/mobile/setup/owners.json";
import setupReason from "./ar/mobile/setup/reason.json";
import setupStart from "./ar/mobile/setup/start.json";
import setupType from "./ar/mobile/setup/type.json";
import setupTypeForm from "./ar/mobile/setup/typeForm.json";
import setupUnit from "./ar/mobile/setup/unit.json";
import setupUnitActions from "./ar/mobile/setup/unitActions.json";
import setupUnits from "./ar/mobile/setup/units.json";
import signIn from "./ar/mobile/signIn.json";
import simple from "./ar/mobile/simple.json";
import smallCash from "./ar/mobile/smallCash.json";
import statement from "./ar/mobile/statement.json";
import states from "./ar/mobile/states.json";
import subscription from "./ar/mobile/subscription.json";
import supplier from "./ar/mobile/supplier.json";
import suppliers from "./ar/mobile/suppliers.json";
import tab from "./ar/mobile/tab.json";
import unit from "./ar/mobile/unit.json";
import units from "./ar/mobile/units.json";
import upkeep from "./ar/mobile/upkeep.json";
import withdrawal from "./ar/mobile/withdrawal.json";
import syndicsAccount from "./ar/syndics/account.json";
import syndicsActivity from "./ar/syndics/activity.json";
import syndicsAnnouncements from "./ar/syndics/announcements.json";
import syndicsAssemblies from "./ar/syndics/assemblies.json";
import syndicsAuth from "./ar/syndics/auth.json";
import syndicsBanners from "./ar/syndics/banners.json";
import syndicsBoard from "./ar/syndics/board.json";
import syndicsBudget from "./ar/syndics/budget.json";
import syndicsContracts from "./ar/syndics/contracts.json";
import syndicsDocuments from "./ar/syndics/documents.json";
import syndicsEquipment from "./ar/syndics/equipment.json";
import syndicsExpenses from "./ar/syndics/expenses.json";
import syndicsHome from "./ar/syndics/home.json";
import syndicsMustRead from "./ar/syndics/mustRead.json";
import syndicsNav from "./ar/syndics/nav.json";
import syndicsNews from "./ar/syndics/news.json";
import syndicsNotifications from "./ar/syndics/notifications.json";
import syndicsPeople from "./ar/syndics/people.json";
import syndicsPot from "./ar/syndics/pot.json";
import syndicsReminders from "./ar/syndics/reminders.json";
import syndicsRepairs from "./ar/syndics/repairs.json";
import syndicsReports from "./ar/syndics/reports.json";
import syndicsResidenceDeletion from "./ar/syndics/residenceDeletion.json";
import syndicsResidenceDetails from "./ar/syndics/residenceDetails.json";
import syndicsResidenceStart from "./ar/syndics/residenceStart.json";
import syndicsSettings from "./ar/syndics/settings.json";
import syndicsSetup from "./ar/syndics/setup.json";
import syndicsSubscription from "./ar/syndics/subscription.json";
import syndicsSuppliers from "./ar/syndics/suppliers.json";
import syndicsSupport from "./ar/syndics/support.json";
import syndicsTeam from "./ar/syndics/team.json";
import syndicsUnitAccounts from "./ar/syndics/unitAccounts.json";
import syndicsUnitForm from "./ar/syndics/unitForm.json";
import syndicsUnitTypes from "./ar/syndics/unitTypes.json";
import syndicsWorkers from "./ar/syndics/workers.json";
import type french from "./fr";

/** The same texts in another language. A text that it lacks does not compile. */
type Translated<Words> = {
  /**
   * Walks the French catalog level by level: a text becomes plain string, a group is entered
   * again. If French had { pay: { title: "Payer" } }, Arabic would need pay.title with some
   * string, not that wording. Only the presence of a text is checked: an empty one passes, and so
   * does one that lacks a placeholder of the French. A key that only an Arabic file has is not
   * reported either, since TypeScript looks for surplus keys in literals written in place, not in
   * imported values.
   */
  [Key in keyof Words]: Words[Key] extends string ? string : Translated<Words[Key]>;
};

/** The whole Arabic catalog: a file's path is the path of its keys. */
const arabic: Translated<typeof french> = {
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

/**
 * To add a file, import it and place it in the object above; once French has the same key, leaving
 * either out stops the compile. Names with a prefix, such as correctionsDate or setupOwner, exist
 * because several folders hold files of the same name, and the prefix is dropped where the file is
 * placed. An index.json adds no level: its keys are spread into the group itself. The spread
 * stands first in each group, so a file placed after it wins over a key of the same name in
 * index.json, replacing it whole and not merging with it.
 */
export default arabic;

/*
 * Pairs addresses of the demo server with the query keys under which the app caches their answers.
 * The pairs are grouped by the family of the key, not by the start of the address: the receipts
 * stand under payments, and the summary of repairs under dashboard. readsOf drops the groups and
 * returns one flat map, which a test can read from end to end before and after a write. The year
 * is a parameter because the keys of the budget and the pot contain it. Sample records such as
 * unit-3, owner-3 and payee-3 are also those that the writes in the refresh test change, so their
 * ids must stay in step.
 */
import type { QueryKey } from "@tanstack/react-query";
import { type Family, keys } from "@/core/api/keys";

/**
 * Addresses as the demo client takes them, with their query, each with its cache key. The list
 * below is checked against a record of every Family, so a new family doesn't compile until it has
 * an entry, even an empty one. Using satisfies rather than a type annotation makes that check
 * without widening the list's own type. An address belongs here only with the key that its screen
 * uses: with another key, a test would watch a query that no screen has.
 */
type Reads = Record<string, QueryKey>;

/**
 * What screens keep of each kind, with the addresses that they read it from: enough of them to tell whether a write
 * leaves something old. What tells of no record is empty. What moves by being read isn't here, nor what a
 * write answers itself.
 */
const readsIn = (year: number) =>
  ({
    account: {},
    activity: { "/activity/": keys.activity.list() },
    announcement: { "/announcements/announcement-1/": keys.announcement.of("announcement-1") },
    announcements: { "/announcements/": keys.announcements.list() },
    assemblies: { "/assemblies/": keys.assemblies.upcoming() },
    assembly: {
      "/assemblies/assembly-1/": keys.assembly.of("assembly-1"),
      "/assemblies/assembly-1/papers/": keys.assembly.papers("assembly-1"),
      "/assemblies/assembly-1/units/": keys.assembly.lines("assembly-1"),
      "/assemblies/assembly-1/year-plan/": keys.assembly.plan("assembly-1"),
    },
    assistance: {},
    "biometric-kind": {},
    board: {
      "/board/candidates/owners/": keys.board.candidates("OWNER"),
      "/board/candidates/staff/": keys.board.candidates("STAFF"),
      "/board/members/": keys.board.members(),
      "/board/positions/": keys.board.positions(),
    },
    budget: {
      [`/budget/${year}/`]: keys.budget.year(year),
      [`/budget/${year}/monthly/`]: keys.budget.monthly(year),
      "/budget/years/": keys.budget.years(),
    },
    buildings: {
      "/buildings/": keys.buildings.counted(),
      "/buildings/choices/": keys.buildings.choices(),
    },
    cash: {
      "/cash-deposits/": keys.cash.deposits(),
      "/undeposited-cash/": keys.cash.undeposited(),
    },
    categories: { "/expense-categories/": keys.categories.list() },
    changes: {
      "/owner-email-changes/": keys.changes.email(),
      "/owner-name-changes/": keys.changes.name(),
    },
    city: {},
    collections: {
      "/collections/": keys.collections.list(),
      "/collections/accounts/": keys.collections.accounts(),
      "/contributions/": keys.collections.contributions(),
    },
    contract: { "/contracts/contract-1/": keys.contract.of("contract-1") },
    contracts: { "/contracts/": keys.contracts.list() },
    dashboard: {
      "/dashboard/next-assembly/": keys.dashboard.nextAssembly(),
      "/dashboard/owed/": keys.dashboard.owed(),
      "/dashboard/payments/": keys.dashboard.payments(),
      "/dashboard/pot/": keys.dashboard.pot(),
      "/dashboard/reminders/": keys.dashboard.reminders(),
      "/repairs/summary/": keys.dashboard.repairs(),
    },
    documents: {
      "/documents/": keys.documents.list(),
      "/documents/categories/": keys.documents.categories(),
      "/documents/document-1/": keys.documents.one("document-1"),
    },
    equipment: {
      "/equipment/": keys.equipment.list(),
      "/equipment/equipment-1/": keys.equipment.one("equipment-1"),
      "/equipment/equipment-1/services/": keys.equipment.visits("equipment-1"),
    },
    expense: { "/expenses/expense-1/": keys.expense.of("expense-1") },
    "expense-categories": { "/expense-categories/?is_active=true": keys.expenseCategories.plan() },
    expenses: { "/expenses/": keys.expenses.list() },
    history: { "/units/unit-3/history/": keys.history.of("units", "unit-3") },
    jobs: {},
    me: { "/me/": keys.me.of(), "/me/residences/": keys.me.residences() },
    news: {
      "/platform-announcements/": keys.news.list(),
      "/platform-announcements/attention/": keys.news.attention(),
    },
    notices: { "/notices/": keys.notices.list() },
    notifications: {
      "/notifications/": keys.notifications.list(),
      "/notifications/unread-count/": keys.notifications.unreadCount(),
    },
    owner: { "/owners/owner-3/": keys.owner.of("owner-3") },
    owners: {
      "/owner-access-batches/preview/": keys.owners.accessPreview(),
      "/owners/": keys.owners.list(),
    },
    "password-policy": {},
    payee: {
      "/payees/payee-3/": keys.payee.of("payee-3"),
      "/payees/payee-3/payments/": keys.payee.payments("payee-3"),
    },
    "payee-refunds": { "/payee-refunds/": keys.payeeRefunds.list() },
    payees: { "/payees/": keys.payees.list() },
    payments: {
      "/payments/": keys.payments.list(),
      "/payments/figures/": keys.payments.figures(),
      "/payments/receivers/": keys.payments.receivers(),
      "/receipts/": keys.payments.receipts(),
      "/waiting-cheques/": keys.payments.waiting(),
    },
    people: { "/people/roles/?owner=owner-3": keys.people.roles("owner", "owner-3") },
    pot: { "/pot/": keys.pot.of(year), "/pot/opening/": keys.pot.opening() },
    refunds: { "/refunds/": keys.refunds.list() },
    reminders: {
      "/arrears/?view=all": keys.reminders.arrears(),
      "/reminder-policy/": keys.reminders.policy(),
      "/units/unit-3/timeline/": keys.reminders.timeline("unit-3"),
    },
    repair: { "/repairs/repair-1/": keys.repair.of("repair-1") },
    repairs: { "/repairs/": keys.repairs.list() },
    reports: { "/reports/": keys.reports.recent() },
    residence: {
      "/residence/": keys.residence.profile(),
      "/residence/deletion-request/": keys.residence.deletion(),
      "/residence/setup/": keys.residence.setup(),
      "/residence/start/": keys.residence.start(),
      "/settings/": keys.residence.settings(),
    },
    "small-cash": {
      "/small-cash/": keys.smallCash.state(),
      "/small-cash/movements/": keys.smallCash.movements(),
    },
    subscription: {
      "/subscription/": keys.subscription.summary(),
      "/subscription/billing-details/": keys.subscription.billingDetails(),
    },
    "support-sessions": { "/support-sessions/": keys.supportSessions.list() },
    team: {
      "/team/": keys.team.list(),
      "/team/roles/": keys.team.roles(),
      "/team/staff-2/": keys.team.one("staff-2"),
    },
    ticket: { "/tickets/ticket-1/": keys.ticket.of("ticket-1") },
    tickets: {
      "/tickets/": keys.tickets.list(),
      "/tickets/unread-count/": keys.tickets.unreadCount(),
    },
    unit: {
      "/units/unit-3/": keys.unit.of("unit-3"),
      "/units/unit-3/account/": keys.unit.account("unit-3"),
      "/units/unit-3/owners/": keys.unit.owners("unit-3"),
    },
    "unit-import": { "/unit-imports/": keys.unitImport.list() },
    "unit-type": {
      "/unit-types/type-1/": keys.unitType.of("type-1"),
      "/unit-types/type-1/amounts/": keys.unitType.amounts("type-1"),
    },
    "unit-types": {
      "/unit-types/": keys.unitTypes.choices(),
      "/unit-types/amount-changes/": keys.unitTypes.amountChanges(),
    },
    units: { "/unit-balances/": keys.units.list(true), "/units/": keys.units.list(false) },
    worker: { "/workers/worker-1/": keys.worker.of("worker-1") },
    workers: {
      "/employers/": keys.workers.employers(),
      "/worker-jobs/": keys.workers.jobs(),
      "/workers/": keys.workers.list(),
    },
  }) satisfies Record<Family, Reads>;

/**
 * Flattens the families into one map from address to key, in the order of the list. For 2026,
 * /budget/2026/ leads to keys.budget.year(2026). Empty families add nothing. If an address
 * occurred twice, the later key would replace the earlier one; /expense-categories/ with and
 * without its query are different texts, so both stay. The address /pot/ names no year but its key
 * does, so the year passed must be the one that the pot reports. The annotation on each gives the
 * entries of all families one common type, so that their values are plain query keys.
 */
export const readsOf = (year: number) =>
  new Map(Object.values(readsIn(year)).flatMap((each: Reads) => Object.entries(each)));

import type { QueryKey } from "@tanstack/react-query";
import type { Family } from "@/shell/refresh";

type Reads = Record<string, QueryKey>;

/**
 * What screens keep of each kind, with the addresses that they read it from: enough of them to tell whether a write
 * leaves something old. What tells of no record is empty. What moves by being read isn't here, nor what a
 * write answers itself.
 */
const readsIn = (year: number) =>
  ({
    account: {},
    activity: { "/activity/": ["activity", "list"] },
    announcement: { "/announcements/announcement-1/": ["announcement", "announcement-1"] },
    announcements: { "/announcements/": ["announcements", "list"] },
    assemblies: { "/assemblies/": ["assemblies", "upcoming"] },
    assembly: {
      "/assemblies/assembly-1/": ["assembly", "assembly-1"],
      "/assemblies/assembly-1/papers/": ["assembly", "assembly-1", "papers"],
      "/assemblies/assembly-1/units/": ["assembly", "assembly-1", "lines"],
      "/assemblies/assembly-1/year-plan/": ["assembly", "assembly-1", "plan"],
    },
    assistance: {},
    "biometric-kind": {},
    board: {
      "/board/candidates/owners/": ["board", "candidates", "OWNER"],
      "/board/candidates/staff/": ["board", "candidates", "STAFF"],
      "/board/members/": ["board", "members"],
      "/board/positions/": ["board", "positions"],
    },
    budget: {
      [`/budget/${year}/`]: ["budget", "year", year],
      [`/budget/${year}/monthly/`]: ["budget", "monthly", year],
      "/budget/years/": ["budget", "years"],
    },
    buildings: {
      "/buildings/": ["buildings", "counted"],
      "/buildings/choices/": ["buildings", "choices"],
    },
    cash: {
      "/cash-deposits/": ["cash", "deposits"],
      "/undeposited-cash/": ["cash", "undeposited"],
    },
    categories: { "/expense-categories/": ["categories", "list"] },
    changes: {
      "/owner-email-changes/": ["changes", "email"],
      "/owner-name-changes/": ["changes", "name"],
    },
    city: {},
    collections: {
      "/collections/": ["collections", "list"],
      "/collections/accounts/": ["collections", "accounts"],
      "/contributions/": ["collections", "contributions"],
    },
    contract: { "/contracts/contract-1/": ["contract", "contract-1"] },
    contracts: { "/contracts/": ["contracts", "list"] },
    dashboard: {
      "/dashboard/next-assembly/": ["dashboard", "next-assembly"],
      "/dashboard/owed/": ["dashboard", "owed"],
      "/dashboard/payments/": ["dashboard", "payments"],
      "/dashboard/pot/": ["dashboard", "pot"],
      "/dashboard/reminders/": ["dashboard", "reminders"],
      "/repairs/summary/": ["dashboard", "repairs"],
    },
    documents: {
      "/documents/": ["documents", "list"],
      "/documents/categories/": ["documents", "categories"],
      "/documents/document-1/": ["documents", "one", "document-1"],
    },
    equipment: {
      "/equipment/": ["equipment", "list"],
      "/equipment/equipment-1/": ["equipment", "one", "equipment-1"],
      "/equipment/equipment-1/services/": ["equipment", "visits", "equipment-1"],
    },
    expense: { "/expenses/expense-1/": ["expense", "expense-1"] },
    "expense-categories": { "/expense-categories/?is_active=true": ["expense-categories", "plan"] },
    expenses: { "/expenses/": ["expenses", "list"] },
    history: { "/units/unit-3/history/": ["history", "units", "unit-3"] },
    jobs: {},
    me: { "/me/": ["me"], "/me/residences/": ["me", "residences"] },
    news: {
      "/platform-announcements/": ["news", "list"],
      "/platform-announcements/attention/": ["news", "attention"],
    },
    notices: { "/notices/": ["notices", "list"] },
    notifications: {
      "/notifications/": ["notifications", "list"],
      "/notifications/unread-count/": ["notifications", "unread-count"],
    },
    owner: { "/owners/owner-3/": ["owner", "owner-3"] },
    owners: {
      "/owner-access-batches/preview/": ["owners", "access-preview"],
      "/owners/": ["owners", "list"],
    },
    "password-policy": {},
    payee: {
      "/payees/payee-3/": ["payee", "payee-3"],
      "/payees/payee-3/payments/": ["payee", "payee-3", "payments"],
    },
    "payee-refunds": { "/payee-refunds/": ["payee-refunds", "list"] },
    payees: { "/payees/": ["payees", "list"] },
    payments: {
      "/payments/": ["payments", "list"],
      "/payments/figures/": ["payments", "figures"],
      "/payments/receivers/": ["payments", "receivers"],
      "/receipts/": ["payments", "receipts"],
      "/waiting-cheques/": ["payments", "waiting"],
    },
    people: { "/people/roles/?owner=owner-3": ["people", "roles", "owner", "owner-3"] },
    pot: { "/pot/": ["pot", year], "/pot/opening/": ["pot", "opening"] },
    refunds: { "/refunds/": ["refunds", "list"] },
    reminders: {
      "/arrears/?view=all": ["reminders", "arrears"],
      "/reminder-policy/": ["reminders", "policy"],
      "/units/unit-3/timeline/": ["reminders", "timeline", "unit-3"],
    },
    repair: { "/repairs/repair-1/": ["repair", "repair-1"] },
    repairs: { "/repairs/": ["repairs", "list"] },
    reports: { "/reports/": ["reports", "recent"] },
    residence: {
      "/residence/": ["residence", "profile"],
      "/residence/deletion-request/": ["residence", "deletion"],
      "/residence/setup/": ["residence", "setup"],
      "/residence/start/": ["residence", "start"],
      "/settings/": ["residence", "settings"],
    },
    "small-cash": {
      "/small-cash/": ["small-cash", "state"],
      "/small-cash/movements/": ["small-cash", "movements"],
    },
    subscription: {
      "/subscription/": ["subscription", "summary"],
      "/subscription/billing-details/": ["subscription", "billing-details"],
    },
    "support-sessions": { "/support-sessions/": ["support-sessions", "list"] },
    team: {
      "/team/": ["team", "list"],
      "/team/roles/": ["team", "roles"],
      "/team/staff-2/": ["team", "one", "staff-2"],
    },
    ticket: { "/tickets/ticket-1/": ["ticket", "ticket-1"] },
    tickets: {
      "/tickets/": ["tickets", "list"],
      "/tickets/unread-count/": ["tickets", "unread-count"],
    },
    unit: {
      "/units/unit-3/": ["unit", "unit-3"],
      "/units/unit-3/account/": ["unit", "unit-3", "account"],
      "/units/unit-3/owners/": ["unit", "unit-3", "owners"],
    },
    "unit-import": { "/unit-imports/": ["unit-import", "list"] },
    "unit-type": {
      "/unit-types/type-1/": ["unit-type", "type-1"],
      "/unit-types/type-1/amounts/": ["unit-type", "type-1", "amounts"],
    },
    "unit-types": {
      "/unit-types/": ["unit-types", "choices"],
      "/unit-types/amount-changes/": ["unit-types", "amount-changes"],
    },
    units: { "/unit-balances/": ["units", "list", true], "/units/": ["units", "list", false] },
    worker: { "/workers/worker-1/": ["worker", "worker-1"] },
    workers: {
      "/employers/": ["workers", "employers"],
      "/worker-jobs/": ["workers", "jobs"],
      "/workers/": ["workers", "list"],
    },
  }) satisfies Record<Family, Reads>;

export const readsOf = (year: number) =>
  new Map(Object.values(readsIn(year)).flatMap((each: Reads) => Object.entries(each)));

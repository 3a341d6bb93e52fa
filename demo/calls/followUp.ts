/*
 * Serves the timeline of a unit, which merges its follow-up notes, reminders and letters into one
 * list by day, and lets notes be added and withdrawn. The world's note book is the shared state:
 * adding puts a note at its front, withdrawing marks the note where it stands, and the timeline
 * reads the book again on each request. Notes leave through one record builder, so their status is
 * worked out on the way out and not stored.
 */
import type { TimelineEntry } from "@/features/reminders/data/timeline";
import { type Call, on } from "../server/calls";
import { read, readReason, required, text } from "../server/fields";
import { remember } from "../server/history";
import { cancellable, paged } from "../server/lists";
import { nameOnly } from "../server/named";
import { inSight, visibleUnit } from "../server/sight";
import { type FollowUpNote, followUpNotes, lettersOf, remindersOf } from "../world/reminders";
import type { Unit } from "../world/unit";
import { newId, now, today, type World } from "../world/world";
import { reminderRecord } from "./reminders";

/**
 * A null writer stands for a support session, so the flag is derived from it. A note counts as
 * withdrawn as soon as withdrawnAt is set; its body is still sent.
 */
const noteRecord = (note: FollowUpNote) => ({
  id: note.id,
  body: note.body,
  status: note.withdrawnAt ? "WITHDRAWN" : "ACTIVE",
  written_by: nameOnly(note.writtenBy),
  written_in_support_session: note.writtenBy === null,
  withdrawn_at: note.withdrawnAt,
  withdrawal_reason: note.cancelReason,
});

/** The newest first; each book keeps its own in that order. */
function timeline(world: World, unit: Unit): TimelineEntry[] {
  // Units are compared as objects, not by id, so each item must hold the world's own unit.
  const of = <Item extends { unit: Unit }>(items: readonly Item[]) =>
    items.filter((item) => item.unit === unit);
  // Spread first in each entry, so that both keys exist and the entry's own record then replaces
  // its null. A PAPER entry keeps both nulls.
  const nothing = { reminder: null, note: null };
  const entries = [
    ...of(followUpNotes(world)).map((note) => ({
      ...nothing,
      kind: "NOTE",
      day: note.writtenOn,
      note: noteRecord(note),
    })),
    ...of(remindersOf(world)).map((reminder) => ({
      ...nothing,
      kind: "REMINDER",
      day: reminder.givenOn,
      reminder: reminderRecord(reminder),
    })),
    ...of(lettersOf(world)).map(({ madeOn }) => ({ ...nothing, kind: "PAPER", day: madeOn })),
  ];
  // The sort is stable: on the same day notes come before reminders and reminders before papers,
  // each group in its book's order.
  return entries.sort((one, other) => (one.day < other.day ? 1 : one.day > other.day ? -1 : 0));
}

on("GET", "/units/{unit_id}/timeline/", "reminders.see", (call) => {
  const entries = timeline(call.world, visibleUnit(call, call.path.unit_id));
  const kind = call.query.text("kind");
  // Without a kind everything is shown. The summary below counts the unfiltered entries, so its
  // figures stay the same whichever kind is chosen.
  const shown = entries.filter((entry) => !kind || entry.kind === kind);
  const count = (wanted: string) => entries.filter((entry) => entry.kind === wanted).length;
  return {
    ...paged(call.query, shown, (entry) => entry),
    summary: {
      all: entries.length,
      reminders: count("REMINDER"),
      papers: count("PAPER"),
      notes: count("NOTE"),
    },
  };
});

const author = ({ session }: Call) => (session.account.isSupport ? null : session.account.name);

on("POST", "/units/{unit_id}/follow-up-notes/", "reminders.record", (call) => {
  const unit = visibleUnit(call, call.path.unit_id);
  const note: FollowUpNote = {
    id: newId(call.world, "note"),
    unit,
    writtenOn: today(call.world),
    body: read(call.body, { body: required(text(2000)) }).body,
    writtenBy: author(call),
    withdrawnAt: null,
    cancelReason: null,
  };
  // At the front, because the timeline relies on the book being newest first within a day.
  followUpNotes(call.world).unshift(note);
  return noteRecord(note);
});

on("POST", "/follow-up-notes/{note_id}/withdraw/", "reminders.correct", (call) => {
  const seen = inSight(call, followUpNotes(call.world));
  const note = cancellable(seen, call.path.note_id);
  remember(call, { id: note.unit.id });
  // The reason is read before the time is set: should reading it throw, the note is still active.
  note.cancelReason = readReason(call);
  note.withdrawnAt = now(call.world);
  return noteRecord(note);
});

/*
 * Provides builders for inbox records, filled with random values that a caller can still replace
 * before calling build. Action items and combined items hold a list of entries, sorted by time,
 * while messages carry their own title, text and timestamp. A common helper sets the members that
 * all three share. Optional members are present only in some of the results, so code under test
 * meets both cases.
 */
import { type Class, DateUtils, NavigationAction } from '../core';
import {
  InboxActionItem,
  InboxActionItemEntry,
  InboxActionItemStatus,
  InboxItem,
  InboxMessage,
} from '../notification/inbox-items';
import { Builder, type FluentBuilder } from './builder';
import { companyName, oneOf, slogan, sometimes, truthValue, uuid, webAddress, wholeNumber } from './random-values';
import { randomQELTranslation, randomQZJwdxqb } from './utils';

/**
 * A function, so each member gets the time at which it is filled in, and it can be handed to
 * sometimes().
 */
const now = () => DateUtils.toZonedDateTime(new Date());
const actionToAnywhere = () => new NavigationAction({ route: webAddress() });

export function inboxActionItemEntryBuilder(): FluentBuilder<InboxActionItemEntry> {
  // Drawn once, because two members depend on it: an entry that requires an action must have one,
  // whereas other entries have one only sometimes.
  const actionRequired = truthValue();
  return Builder(InboxActionItemEntry)
    .id(uuid())
    .title(randomQELTranslation({ generator: slogan }))
    .subtitle(randomQELTranslation())
    .targetName(sometimes(randomQELTranslation))
    .message(randomQELTranslation())
    .status(oneOf(InboxActionItemStatus.fn.values()))
    .timestamp(now())
    .dueDate(sometimes(now))
    .actionText(randomQELTranslation())
    .action(actionRequired ? actionToAnywhere() : sometimes(actionToAnywhere))
    .actionRequired(actionRequired);
}

/** Sets the members that items and messages have in common. */
const inboxBuilder = <T extends InboxActionItem | InboxItem | InboxMessage>(type: Class<T>) =>
  Builder(type)
    .id(uuid())
    .jwdxqb(randomQZJwdxqb())
    .refId(uuid())
    .agency(companyName())
    .notifiedAt(sometimes(now))
    .lastReadAt(sometimes(now))
    .archivedAt(sometimes(now));

/**
 * A later timestamp makes the result negative for the first argument and moves it forward.
 */
const newestFirst = (one: InboxActionItemEntry, other: InboxActionItemEntry) =>
  other.timestamp.compareTo(one.timestamp);
/**
 * There is at least one entry. Entries are created oldest first, so sorting is needed to put the
 * latest on top.
 */
const entries = () =>
  Array.from({ length: wholeNumber(1, 10) }, () => inboxActionItemEntryBuilder().build()).sort(newestFirst);

export const inboxActionItemBuilder = (): FluentBuilder<InboxActionItem> =>
  inboxBuilder(InboxActionItem).pubId(uuid()).entries(entries());

/** Builds an item for the combined list. The caller has to set its type. */
export const inboxItemBuilder = (): FluentBuilder<InboxItem> =>
  inboxBuilder(InboxItem).pubId(uuid()).entries(entries());

/**
 * Unlike items, messages get no pubId and no entries.
 */
export const inboxMessageBuilder = (): FluentBuilder<InboxMessage> =>
  inboxBuilder(InboxMessage)
    .title(randomQELTranslation({ generator: slogan }))
    .message(randomQELTranslation())
    .timestamp(now())
    .action(sometimes(actionToAnywhere));

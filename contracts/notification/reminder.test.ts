/*
 * Checks the reminder records against a table in which a row pairs a record class with a plain
 * object and the failures expected from it. A row's object first goes through `plainToInstance`,
 * since the rules belong to the classes, and `validateRecord` then yields failures that are
 * compared as "path rule" text. The last test skips validation and looks only at what conversion
 * builds. The constants before the table are valid building blocks, which rows spread and then
 * spoil in one or more members.
 */
import { ZonedDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { plainToInstance, sampleJwdxqb, validateRecord } from '../core';
import type { Class } from '../core/fields';
import * as Reminder from './reminder';

const jwdxqb = sampleJwdxqb();
const v2 = { templateId: 't', templateMap: { name: 'Maren' } };
const at = '2024-03-05T10:00+08:00';
/**
 * Valid as it stands. The failing row spreads it and replaces only `emails` and `ttl`, so the
 * untouched members must add no failure of their own.
 */
const message = {
  taskId: 't',
  taskStartTime: at,
  ttl: at,
  emails: [{ to: 'maren@post.example', subject: 'Your visit', from: 'post@kindora.example' }],
  smses: [{ phoneNumber: '81234567', senderId: 'KINDORA' }],
  pns: [{ userId: 'u' }],
};
const schedule = { num: 2, denomination: 'WK' };

// An empty third member means that the object is valid. Several rows pin down edge cases: an empty
// `hashedJwdxqbs` needs no agency, whereas `['a']` without one fails; a null `templateMap` passes
// in the second version, and so does `['a']`, because its values are strings.
it.each<[Class, object, string[]]>([
  [Reminder.UpsertAgencyReminderRequestBodyApiDomain, { hashedJwdxqbs: [], templateMap: {} }, []],
  [
    Reminder.UpsertAgencyReminderRequestBodyApiDomain,
    { hashedJwdxqbs: 'a', jwdxqbs: ['S1'] },
    ['hashedJwdxqbs IsArray', 'jwdxqbs IsQZJwdxqb', 'templateMap IsObject'],
  ],
  [Reminder.UpsertAgencyReminderV2JsonBodyApiDomain, { ...v2, jwdxqbs: [jwdxqb], hashedJwdxqbs: [] }, []],
  [
    Reminder.UpsertAgencyReminderV2JsonBodyApiDomain,
    { ...v2, hashedJwdxqbs: ['a'], hashedJwdxqbAgency: 'XKQ_CIVLANE' },
    [],
  ],
  [Reminder.UpsertAgencyReminderV2JsonBodyApiDomain, { ...v2, hashedJwdxqbs: ['a'] }, ['hashedJwdxqbAgency IsEnum']],
  [Reminder.UpsertAgencyReminderV2JsonBodyApiDomain, { templateId: '', templateMap: null }, ['templateId IsString']],
  [Reminder.UpsertAgencyReminderV2JsonBodyApiDomain, { ...v2, templateMap: ['a'] }, []],
  [
    Reminder.UpsertAgencyReminderV2JsonBodyApiDomain,
    { ...v2, templateMap: { count: 1 } },
    ['templateMap ObjectValuesAreString'],
  ],
  [
    Reminder.UpsertAgencyReminderV2JsonBodyApiDomain,
    { ...v2, templateMap: 'abc' },
    ['templateMap ObjectValuesAreString'],
  ],
  [Reminder.DeleteReminderRequestBodyApiDomain, { templateId: 't', taskIds: ['a'] }, []],
  [
    Reminder.DeleteReminderRequestBodyApiDomain,
    { templateId: 't', taskIds: [], notificationType: [] },
    ['taskIds IsArray', 'notificationType IsArray'],
  ],
  [Reminder.TriggerReminderRequestBodyApiDomain, { timeToSend: at, notificationType: [] }, []],
  [
    Reminder.TriggerReminderRequestBodyApiDomain,
    { timeToSend: 'soon', notificationType: ['SMS'] },
    ['timeToSend IsDateTime', 'notificationType IsArray'],
  ],
  [Reminder.UpsertReminderRequestBodyApiDomain, { reminderSchedule: [schedule], messageData: [message] }, []],
  [
    Reminder.UpsertReminderRequestBodyApiDomain,
    {
      reminderSchedule: [{ num: 1.5, denomination: 'MONTH' }],
      messageData: [{ ...message, emails: [{}], ttl: undefined }],
    },
    [
      'reminderSchedule.0.num IsInt',
      'reminderSchedule.0.denomination IsEnum',
      'messageData.0.emails.0.to MustBeString',
      'messageData.0.emails.0.subject MustBeString',
      'messageData.0.emails.0.from MustBeString',
      'messageData.0.ttl IsDateTime',
    ],
  ],
  [
    Reminder.UpsertReminderRequestBodyApiDomain,
    { reminderSchedule: [], messageData: [] },
    ['reminderSchedule IsArray', 'messageData IsArray'],
  ],
  [Reminder.UpsertTemplateRequestBodyApiDomain, { template: { sms: '', pn: { title: 'a', message: 'b' } } }, []],
  [
    Reminder.UpsertTemplateRequestBodyApiDomain,
    { templateSchema: 'a' },
    ['template Exists', 'templateSchema IsObject'],
  ],
  [
    Reminder.UpsertTemplateRequestBodyApiDomain,
    { template: { email: 5, pn: { title: 'a', message: 'b', navAction: {} } } },
    ['template.email MustBeString', 'template.pn.navAction.route IsNotEmpty'],
  ],
  [Reminder.GetTemplateResponseApiDomain, { data: { template: 'a' } }, []],
  [Reminder.GetTemplateResponseApiDomain, { data: { template: {} } }, ['data.template MustBeString']],
])('%o finds these invalid fields: $2', async (record, dto, wrong) => {
  const failures = await validateRecord(plainToInstance(record, dto));
  // `toEqual` compares length and order, so an additional failure or a changed order of members
  // breaks a row. List positions are part of a path, as in `messageData.0.emails.0.to`.
  expect(failures.map(({ path, rule }) => `${path} ${rule}`)).toEqual(wrong);
});

it('reads the template that was saved', () => {
  const entity = { templateId: 't', template: { pn: { title: 'a' } }, createdAt: at };
  // The input is plain at every level, so the assertions hold only if conversion descends through
  // `data`, `entity` and `template` to `pn`.
  const { data } = plainToInstance(Reminder.UpsertTemplateResponseApiDomain, { data: { entity } });
  expect(data.entity.template.pn).toBeInstanceOf(Reminder.PushNotificationTemplate);
  expect(data.entity.createdAt).toBeInstanceOf(ZonedDateTime);
});

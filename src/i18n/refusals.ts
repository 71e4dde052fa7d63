import type { QELLanguage } from '@contracts/core/language';

/** Keys of the texts that tell why a service has refused what the user sent. `translate.ts` adds them to each table. */
export const RefusalKeys = {
  markup: 'Refusals.markup',
  sessionClash: 'Refusals.session-clash',
  tooManyRegistrations: 'Refusals.too-many-registrations',
} as const;

type Refusals = Readonly<Record<'markup' | 'session-clash' | 'too-many-registrations', string>>;

export const refusals: Readonly<Record<QELLanguage, Refusals>> = {
  EN: {
    markup: 'Remove “<” from your message and send it again.',
    'session-clash':
      'A session you selected clashes with another session that you have booked.\n\nGo back and select another session.',
    'too-many-registrations': 'You have reached the maximum number of registrations.',
  },
  ZH: {
    markup: '请删除留言中的“<”，然后重新发送。',
    'session-clash': '您选择的场次与您已报名的另一场次时间冲突。请返回选择另一个场次。',
    'too-many-registrations': '您的报名数量已达上限。',
  },
  MS: {
    markup: 'Sila buang “<” daripada mesej anda dan hantar semula.',
    'session-clash':
      'Masa sesi yang anda pilih bertindih dengan sesi lain yang telah anda daftarkan.\n\nKembali dan pilih sesi lain.',
    'too-many-registrations': 'Anda telah mencapai had bilangan pendaftaran.',
  },
  TA: {
    markup: 'உங்கள் செய்தியிலிருந்து “<” குறியை நீக்கிவிட்டு மீண்டும் அனுப்புங்கள்.',
    'session-clash':
      'நீங்கள் தேர்ந்தெடுத்த அமர்வின் நேரத்தில் ஏற்கெனவே வேறோர் அமர்வுக்குப் பதிவுசெய்துள்ளீர்கள்.\n\nதிரும்பிச் சென்று வேறோர் அமர்வைத் தேர்ந்தெடுங்கள்.',
    'too-many-registrations': 'நீங்கள் பதிவுசெய்யக்கூடிய அதிகபட்ச எண்ணிக்கையை அடைந்துவிட்டீர்கள்.',
  },
};

/*
 * Holds the contents of the sample inboxes: messages, cases with their steps, and estate notices.
 * Nothing here has a person, a reference or a timestamp yet; the code that builds the samples
 * walks through the lists by index, starts again at their end, and adds these. The position in a
 * list therefore decides what a person sees, and how recent it is. Steps are constants that
 * several cases share, and a case that needs other words spreads one and replaces its message.
 */
import type { QELTranslation } from '../../contracts/content/translation';
import { NavigationAction } from '../../contracts/core';
import type { InboxActionItemEntry } from '../../contracts/notification/inbox-items';
import { texts } from '../content/texts';

/** A message that people receive. Relative addresses are on this backend. */
type MessageKind = Pick<InboxActionItemEntry, 'title' | 'message' | 'action'> & { agency: string };

/**
 * Opens a page of the app by its route. There is no `url` in a payload, so a push message about
 * such an item can carry the route, whereas an action with a web address falls back to the inbox.
 */
const page = (route: string, pageTitle: string) => new NavigationAction({ route, pageTitle, type: 'push' });
/**
 * The address may be relative, such as '/services/open-day', because the inbox router puts the
 * request's origin before it. That works for a text under the key `url` that starts with a slash.
 */
const webPage = (url: string, pageTitle: string) =>
  new NavigationAction({ route: 'webViewModal', pageTitle, payload: { url } });

/**
 * The n-th newest sample message of a person takes the n-th kind: the newest is about the identity
 * card, the seventh about the tax statement, and the eighth about the card again. Inserting a kind
 * shifts the contents of the messages after it.
 */
export const messageKinds: readonly MessageKind[] = [
  {
    agency: 'JVWX',
    title: texts(
      'Your identity card is ready',
      '您的身份证可以领取了',
      'Kad pengenalan anda sudah siap',
      'உங்கள் அடையாள அட்டை தயார்',
    ),
    message: texts(
      'Please collect it within 30 days. \nBring your old card with you.',
      '请在30天内领取，并带上旧卡。',
      'Sila ambil dalam masa 30 hari dan bawa kad lama anda.',
      '30 நாட்களுக்குள் பெற்றுக்கொள்ளவும். பழைய அட்டையைக் கொண்டு வரவும்.',
    ),
    action: page('appointmentListingPage', 'Appointments'),
  },
  {
    agency: 'FAMILY',
    title: texts(
      'The family grant has been credited',
      '家庭津贴已入账',
      'Geran keluarga telah dikreditkan',
      'குடும்ப மானியம் வரவு வைக்கப்பட்டது',
    ),
    message: texts(
      'You can see the amount on your benefits page. It may take a day until your bank shows it.',
      '您可在福利页面查看金额。银行可能需要一天才会显示。',
      'Anda boleh melihat jumlahnya di halaman manfaat. Bank anda mungkin mengambil masa sehari untuk memaparkannya.',
      'தொகையை உங்கள் சலுகைகள் பக்கத்தில் காணலாம். வங்கியில் தெரிய ஒரு நாள் ஆகலாம்.',
    ),
    action: page('benefitsList', 'Benefits'),
  },
  {
    agency: 'JXQ',
    title: texts(
      'Time for your health screening',
      '该做健康检查了',
      'Masa untuk saringan kesihatan anda',
      'உடல்நலப் பரிசோதனைக்கான நேரம்',
    ),
    message: texts(
      'Your last screening was two years ago. Choose a clinic near you and a day that suits you.',
      '您上次检查是在两年前。请选择附近的诊所和合适的日期。',
      'Saringan terakhir anda ialah dua tahun lalu. Pilih klinik berdekatan dan hari yang sesuai.',
      'உங்கள் கடைசிப் பரிசோதனை இரண்டு ஆண்டுகளுக்கு முன்பு நடந்தது. அருகிலுள்ள மருந்தகத்தையும் நாளையும் தேர்ந்தெடுக்கவும்.',
    ),
  },
  {
    agency: 'LIBRARY',
    title: texts(
      'Two books are due on Friday',
      '两本书周五到期',
      'Dua buku perlu dipulangkan pada hari Jumaat',
      'இரண்டு புத்தகங்களை வெள்ளிக்கிழமை திருப்பித் தர வேண்டும்',
    ),
    message: texts(
      '"The Lamplighters of Old Harbour" and "A Short History of Tides". You can renew each of them once.',
      '《旧港的点灯人》和《潮汐简史》。每本可续借一次。',
      '"The Lamplighters of Old Harbour" dan "A Short History of Tides". Setiap satu boleh diperbaharui sekali.',
      '"The Lamplighters of Old Harbour", "A Short History of Tides". ஒவ்வொன்றையும் ஒருமுறை புதுப்பிக்கலாம்.',
    ),
  },
  {
    agency: 'FAMILY',
    title: texts(
      'Open day for young families',
      '年轻家庭开放日',
      'Hari terbuka untuk keluarga muda',
      'இளம் குடும்பங்களுக்கான திறந்த நாள்',
    ),
    message: texts(
      'Meet other parents, try the play corner and ask all you want to know about childcare.',
      '认识其他家长，体验游戏角，咨询托儿问题。',
      'Temui ibu bapa lain, cuba sudut permainan dan tanya tentang penjagaan anak.',
      'மற்ற பெற்றோரைச் சந்தியுங்கள், குழந்தைப் பராமரிப்பு பற்றிக் கேளுங்கள்.',
    ),
    action: webPage('/services/open-day', 'Open day'),
  },
  {
    agency: 'HARBOUR',
    title: texts(
      'Ferry Lane is closed on Sunday',
      '渡轮巷周日封闭',
      'Ferry Lane ditutup pada hari Ahad',
      'ஞாயிற்றுக்கிழமை Ferry Lane மூடப்படும்',
    ),
    message: texts(
      'The lantern parade passes there from 5pm to 10pm. Buses stop at Foundry Street instead.',
      '灯笼游行将于下午5点至晚上10点经过。巴士改停铸造街。',
      'Perarakan tanglung akan melaluinya dari 5 petang hingga 10 malam. Bas berhenti di Foundry Street.',
      'மாலை 5 மணி முதல் இரவு 10 மணி வரை விளக்கு ஊர்வலம். பேருந்துகள் Foundry Street-இல் நிற்கும்.',
    ),
  },
  {
    agency: 'TAX',
    title: texts(
      'Your tax statement is there',
      '您的税单已备好',
      'Penyata cukai anda sudah tersedia',
      'உங்கள் வரி அறிக்கை தயார்',
    ),
    message: texts(
      'There is nothing to pay. Please check the statement and keep it for five years.',
      '您无需缴税。请核对税单并保存五年。',
      'Tiada bayaran diperlukan. Sila semak penyata dan simpan selama lima tahun.',
      'கட்ட வேண்டியது எதுவுமில்லை. அறிக்கையைச் சரிபார்த்து ஐந்து ஆண்டுகள் வைத்திருக்கவும்.',
    ),
    action: webPage('/services/family-grant', 'Statement'),
  },
];

/** A case, for instance an application, with its steps in chronological order. */
export interface CaseKind {
  /**
   * Becomes the title of all entries of the case. Its English text is also the title of the web
   * page that an entry opens.
   */
  name: QELTranslation;
  /**
   * Turned round when they become entries, because an inbox item has its newest entry first. The
   * last step is thus the current state, and decides whether the item requires action.
   */
  steps: readonly (Pick<InboxActionItemEntry, 'status' | 'message'> & {
    /**
     * Its presence, not the status, makes a step require action: the entry then gets
     * `actionRequired`, a due date and a page to open.
     */
    actionText?: QELTranslation;
    /**
     * Counts from the moment the samples are made, not from the time of the step: 9 means due in
     * nine days, however old the case is. It has no effect without `actionText`.
     */
    dueInDays?: number;
  })[];
}

/**
 * The first step of several applications. `as const` keeps the status a literal type, which would
 * otherwise widen to `string`.
 */
const submitted = {
  status: 'SUBMITTED',
  message: texts(
    'We have received your application.',
    '我们已收到您的申请。',
    'Kami telah menerima permohonan anda.',
    'உங்கள் விண்ணப்பம் கிடைத்தது.',
  ),
} as const;
/**
 * The words fit applications only, so the issue that borrows this status brings its own message.
 */
const inProgress = {
  status: 'IN_PROGRESS',
  message: texts(
    'An officer is looking at your application. This takes about a week.',
    '工作人员正在审核您的申请，大约需要一周。',
    'Pegawai sedang menyemak permohonan anda. Ini mengambil masa kira-kira seminggu.',
    'அதிகாரி உங்கள் விண்ணப்பத்தைப் பார்க்கிறார். ஒரு வாரம் ஆகலாம்.',
  ),
} as const;
/**
 * Without `actionText`, an item that ends here counts as an update, and is missing from a list of
 * required actions.
 */
const completed = {
  status: 'COMPLETED',
  message: texts(
    'Your application has been approved.',
    '您的申请已获批准。',
    'Permohonan anda telah diluluskan.',
    'உங்கள் விண்ணப்பம் அங்கீகரிக்கப்பட்டது.',
  ),
} as const;
/**
 * Follows `submitted` directly, so its case has two entries, 50 hours apart. The text mentions
 * what people can do, but the entry does not require action.
 */
const unsuccessful = {
  status: 'UNSUCCESSFUL',
  message: texts(
    'We could not approve your application. The letter tells you why, and what you can do.',
    '您的申请未获批准。信中说明了原因和后续办法。',
    'Permohonan anda tidak dapat diluluskan. Surat itu menerangkan sebabnya.',
    'உங்கள் விண்ணப்பத்தை அங்கீகரிக்க இயலவில்லை. காரணம் கடிதத்தில் உள்ளது.',
  ),
} as const;
/** The application is incomplete, and waits for the person. */
const draft = {
  status: 'DRAFT',
  message: texts(
    'Something is missing: please add the documents and send the application.',
    '资料不全：请补交文件并提交申请。',
    'Maklumat tidak lengkap: sila tambah dokumen dan hantar permohonan.',
    'தகவல் குறைவாக உள்ளது: ஆவணங்களைச் சேர்த்து விண்ணப்பத்தை அனுப்பவும்.',
  ),
  actionText: texts('Continue', '继续', 'Teruskan', 'தொடரவும்'),
  dueInDays: 9,
} as const;

/** The first kind is about a child. */
export const applicationKinds: readonly CaseKind[] = [
  {
    name: texts('Birth registration', '出生登记', 'Pendaftaran kelahiran', 'பிறப்புப் பதிவு'),
    steps: [draft],
  },
  {
    name: texts('Season parking', '月票停车', 'Tempat letak kereta bermusim', 'பருவகால வாகன நிறுத்தம்'),
    steps: [draft],
  },
  {
    name: texts('Grant for home repairs', '房屋维修津贴', 'Geran pembaikan rumah', 'வீட்டுப் பழுதுபார்ப்பு மானியம்'),
    steps: [submitted, inProgress, completed],
  },
  {
    name: texts('Garden plot', '园圃', 'Plot kebun', 'தோட்ட நிலம்'),
    steps: [submitted, unsuccessful],
  },
  {
    name: texts('Change of address', '更改地址', 'Pertukaran alamat', 'முகவரி மாற்றம்'),
    steps: [
      submitted,
      {
        ...draft,
        message: texts(
          'Your signature is missing: please sign the form.',
          '缺少签名：请签署表格。',
          'Tandatangan tiada: sila tandatangani borang.',
          'கையொப்பம் இல்லை: படிவத்தில் கையொப்பமிடவும்.',
        ),
        dueInDays: 14,
      },
    ],
  },
  {
    name: texts('Passport renewal', '更新护照', 'Pembaharuan pasport', 'கடவுச்சீட்டு புதுப்பித்தல்'),
    steps: [
      {
        ...draft,
        message: texts(
          'Your photo is too old: please add a new one.',
          '照片已过期：请上传新照片。',
          'Gambar anda sudah lama: sila tambah yang baharu.',
          'உங்கள் புகைப்படம் பழையது: புதியதைச் சேர்க்கவும்.',
        ),
        dueInDays: 20,
      },
    ],
  },
];

/**
 * Has the status of `submitted`, with words for somebody who reports an issue instead of applying.
 */
const reported = {
  status: 'SUBMITTED',
  message: texts(
    'Thank you for telling us. We will look at it soon.',
    '感谢您的反馈，我们会尽快查看。',
    'Terima kasih kerana memaklumkan kami. Kami akan menyemaknya segera.',
    'தெரிவித்ததற்கு நன்றி. விரைவில் பார்ப்போம்.',
  ),
} as const;
/**
 * Asks a question, yet counts as an update, since it has no `actionText`. It still opens a page,
 * because all entries of issues get an action.
 */
const replied = {
  status: 'REPLY_FROM',
  message: texts(
    'The town council asks: is it still there in the evening?',
    '市镇会询问：傍晚时问题还在吗？',
    'Majlis bandaran bertanya: adakah masalah itu masih ada pada waktu petang?',
    'நகர மன்றம் கேட்கிறது: மாலையிலும் அது இருக்கிறதா?',
  ),
} as const;
const resolved = {
  status: 'RESOLVED',
  message: texts(
    'Our team has been there, and all is in order again.',
    '我们的团队已到现场处理完毕。',
    'Pasukan kami telah ke sana dan semuanya kembali baik.',
    'எங்கள் குழு சென்று சரிசெய்துவிட்டது.',
  ),
} as const;

/**
 * Issues are dated as received 60 hours before their newest entry, and steps lie 50 hours apart.
 * With two steps, the first entry comes 10 hours after the receipt; with three, it would come 40
 * hours before it.
 */
export const issueKinds: readonly CaseKind[] = [
  {
    name: texts('Broken street lamp', '路灯损坏', 'Lampu jalan rosak', 'பழுதான தெருவிளக்கு'),
    steps: [reported, replied],
  },
  { name: texts('Blocked drain', '排水沟堵塞', 'Longkang tersumbat', 'அடைபட்ட வடிகால்'), steps: [reported] },
  { name: texts('Fallen branch', '树枝掉落', 'Dahan tumbang', 'விழுந்த மரக்கிளை'), steps: [reported, resolved] },
  {
    name: texts('Noise at night', '夜间噪音', 'Bunyi bising pada waktu malam', 'இரவு நேரச் சத்தம்'),
    steps: [reported, { ...inProgress, message: reported.message }],
  },
];

/**
 * Chosen by name, not by position: every third notice takes `lift`, the others `renovation`.
 * Place, time and details such as the lift car are added for each address.
 */
export const noticeTexts = {
  lift: {
    title: texts('Lift fault', '电梯故障', 'Kerosakan lif', 'மின்தூக்கிப் பழுது'),
    message: texts(
      'The lift stops between floors. We are repairing it; please use the other lift.',
      '电梯停在楼层之间，正在维修，请使用另一部电梯。',
      'Lif berhenti di antara tingkat. Kami sedang membaikinya; sila gunakan lif lain.',
      'மின்தூக்கி மாடிகளுக்கு இடையில் நிற்கிறது. பழுது பார்க்கிறோம்; மற்றொன்றைப் பயன்படுத்தவும்.',
    ),
  },
  renovation: {
    title: texts('Renovation near you', '邻近单位装修', 'Pengubahsuaian berdekatan', 'அருகில் புதுப்பிப்புப் பணி'),
    message: texts(
      'Work is allowed from 9am to 6pm, and never on Sundays.',
      '施工时间为上午9点至下午6点，周日不施工。',
      'Kerja dibenarkan dari 9 pagi hingga 6 petang, dan tidak pada hari Ahad.',
      'காலை 9 முதல் மாலை 6 வரை பணி அனுமதிக்கப்படும்; ஞாயிறு இல்லை.',
    ),
  },
};

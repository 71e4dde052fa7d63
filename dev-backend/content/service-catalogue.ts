/*
 * Holds the catalogue of government services as plain data: groups contain sub-groups, and these
 * contain the services. There is no logic apart from the calls to texts, which combine four
 * translations into one value when the module loads. Other code finds a service by its content id,
 * and the optional fields of an entry tell how it opens and which banner it has. Everybody who
 * imports the catalogue gets the same objects, so a change at run time would show everywhere.
 */
import type { QELTranslation } from '../../contracts/content/translation';
import type { Motif } from './draw-picture';
import { texts } from './texts';

/**
 * An entry needs just an id and a title, and most have little more. What is left out has a meaning
 * of its own: passport-status has neither route nor page and so uses the shared form, service-21
 * has a route into the app, and family-grant has a page. No entry has both a route and a page, so
 * the data does not settle which would win. Keep to one of them in a new entry.
 */
export interface CatalogueService {
  /**
   * Has to be unique in the whole catalogue, not just in its sub-group, because the lists of
   * recent services store this id without the group. Those lists start with service-24,
   * family-grant and rvz-balance, so renaming one of these here means changing it there as well.
   * An id that can no longer be found drops out of a person's list without an error. The ids of
   * the form service-24 belong to the services with a route of the app; their numbers follow no
   * order and have gaps.
   */
  contentId: string;
  /**
   * Comes from texts, with the languages in the order English, Chinese, Malay and Tamil. The
   * arguments are all strings, so the compiler does not notice if two of them change places. The
   * router for recent services picks one language from this value for each request.
   */
  title: QELTranslation;
  /**
   * A plain string in English, unlike the title, so it has no version in the reader's language.
   * Eight entries have one, for a short fact that the title leaves out, such as the 42 days for
   * registering a birth. Code that shows it has to cope with undefined.
   */
  subtitle?: string;
  /** The app's own page for the service. Undefined: the service opens a web page. */
  route?: string;
  /** The path of a special web page. Undefined: a simple form that most services share. */
  page?: string;
  /** The banner of a service that is under maintenance. */
  maintenance?: string;
  /** A banner for a service that works normally. */
  notice?: string;
}

/**
 * The top level of the catalogue. A group has no services of its own: they sit one level deeper,
 * so a search for a service has to go through subGroups and then services. To reach rvz-balance,
 * for example, take category-5, its second sub-group and the second service there.
 */
export interface CatalogueGroup {
  /**
   * Runs from category-1 to category-8 in the order of the array. The number is part of the text
   * and not calculated, so moving a group does not change its id, and a new group needs an id that
   * is not yet taken.
   */
  id: string;
  /**
   * The type limits this to the motifs that draw-picture knows, so a misspelt one fails when the
   * types are checked. Each of the eight groups has a different motif, which lets people tell them
   * apart by their picture.
   */
  motif: Motif;
  /**
   * Translated like the titles of the services. Use the id to refer to a group in code, since the
   * name differs from language to language and may be reworded.
   */
  name: QELTranslation;
  /**
   * English only, as a plain string, so it stays in English next to a name that is translated.
   */
  description: string;
  /**
   * A sub-group has a name but no id, so nothing can refer to it except by its position or its
   * name. Each group has two of them at present, yet the type allows any number, including none,
   * and an empty list of services as well. Code that reads the first sub-group or service has to
   * allow for its absence.
   */
  subGroups: { name: QELTranslation; services: CatalogueService[] }[];
}

/**
 * Eight groups with 49 services, in the order in which they are written; no field holds a rank, so
 * moving an entry is the way to reorder it. The readonly type covers the outer array alone: the
 * lists inside can still be changed as far as the compiler is concerned, so sort or filter a copy.
 * Two entries show the banners: medical-report is under maintenance, with a text that contains an
 * HTML link, and passport has a notice in plain text. Code that shows the maintenance text has to
 * expect markup.
 */
export const serviceCatalogue: readonly CatalogueGroup[] = [
  {
    id: 'category-1',
    motif: 'briefcase',
    name: texts('Work and business', '工作与商业', 'Kerja dan perniagaan', 'வேலையும் வணிகமும்'),
    description: 'Find work, learn a trade, hire people and run your own business.',
    subGroups: [
      {
        name: texts('Employees', '雇员', 'Pekerja', 'ஊழியர்கள்'),
        services: [
          {
            contentId: 'job-search',
            title: texts('Find a job', '寻找工作', 'Cari pekerjaan', 'வேலை தேடுங்கள்'),
            subtitle: 'Over 20,000 openings, updated every morning',
          },
          {
            contentId: 'skills-credit',
            title: texts('Use your skills credit', '使用技能补助', 'Guna kredit kemahiran', 'திறன் வரவைப் பயன்படுத்துங்கள்'),
            subtitle: 'Courses for every trade',
          },
          {
            contentId: 'unfair-dismissal',
            title: texts(
              'Report an unfair dismissal',
              '举报不当解雇',
              'Lapor pemecatan tidak adil',
              'நியாயமற்ற பணிநீக்கத்தைப் புகாரளியுங்கள்',
            ),
          },
        ],
      },
      {
        name: texts('Employers', '雇主', 'Majikan', 'முதலாளிகள்'),
        services: [
          {
            contentId: 'business-registration',
            title: texts('Register a business', '注册公司', 'Daftar perniagaan', 'வணிகத்தைப் பதிவு செய்யுங்கள்'),
            subtitle: 'Done in about fifteen minutes',
          },
          {
            contentId: 'work-pass',
            title: texts('Apply for a work pass', '申请工作准证', 'Mohon pas kerja', 'வேலை அனுமதிக்கு விண்ணப்பியுங்கள்'),
          },
          {
            contentId: 'market-stall',
            title: texts('Rent a market stall', '租用市场摊位', 'Sewa gerai pasar', 'சந்தைக் கடையை வாடகைக்கு எடுங்கள்'),
          },
        ],
      },
    ],
  },
  {
    id: 'category-2',
    motif: 'heart',
    name: texts('Health', '健康', 'Kesihatan', 'சுகாதாரம்'),
    description: 'Appointments, records and help for you and the people you care for.',
    subGroups: [
      {
        name: texts('Appointments and records', '预约与记录', 'Janji temu dan rekod', 'சந்திப்புகளும் பதிவுகளும்'),
        services: [
          {
            contentId: 'service-21',
            title: texts('My appointments', '我的预约', 'Janji temu saya', 'என் சந்திப்புகள்'),
            route: 'appointmentListingPage',
          },
          {
            contentId: 'service-28',
            title: texts('Immunisation records', '疫苗接种记录', 'Rekod imunisasi', 'தடுப்பூசிப் பதிவுகள்'),
            subtitle: 'For your child',
            route: 'jxqImmunisation',
          },
          {
            contentId: 'service-29',
            title: texts(
              'Child health appointments',
              '儿童健康预约',
              'Janji temu kesihatan anak',
              'குழந்தை நலச் சந்திப்புகள்',
            ),
            route: 'jxqAppointments',
          },
          {
            contentId: 'medical-report',
            title: texts(
              'Request a medical report',
              '申请医疗报告',
              'Minta laporan perubatan',
              'மருத்துவ அறிக்கையைக் கோருங்கள்',
            ),
            maintenance:
              'Not available until Sunday evening. <a href="/services/open-day" title="Town hall">Ask at the town hall</a> meanwhile.',
          },
        ],
      },
      {
        name: texts('Care and support', '护理与支援', 'Penjagaan dan sokongan', 'பராமரிப்பும் ஆதரவும்'),
        services: [
          {
            contentId: 'organ-pledge',
            title: texts('Pledge to donate organs', '承诺捐献器官', 'Ikrar derma organ', 'உறுப்பு தான உறுதிமொழி'),
          },
          {
            contentId: 'home-nursing',
            title: texts(
              'Ask for home nursing',
              '申请居家护理',
              'Minta jururawat di rumah',
              'வீட்டுச் செவிலியரைக் கோருங்கள்',
            ),
          },
          {
            contentId: 'wheelchair-loan',
            title: texts('Borrow a wheelchair', '借用轮椅', 'Pinjam kerusi roda', 'சக்கர நாற்காலியை இரவல் பெறுங்கள்'),
          },
        ],
      },
    ],
  },
  {
    id: 'category-3',
    motif: 'house',
    name: texts('Housing and environment', '住房与环境', 'Perumahan dan alam sekitar', 'வீடும் சுற்றுச்சூழலும்'),
    description: 'Your home, your street and the nature around them.',
    subGroups: [
      {
        name: texts('Your home', '您的家', 'Rumah anda', 'உங்கள் வீடு'),
        services: [
          {
            contentId: 'flat-application',
            title: texts('Apply for a flat', '申请组屋', 'Mohon flat', 'அடுக்குமாடி வீட்டுக்கு விண்ணப்பியுங்கள்'),
            subtitle: 'Next ballot in two weeks',
          },
          {
            contentId: 'flat-status',
            title: texts('Flat application status', '住房申请进度', 'Status permohonan flat', 'வீட்டு விண்ணப்ப நிலை'),
          },
          {
            contentId: 'renovation-permit',
            title: texts(
              'Get a renovation permit',
              '申请装修许可',
              'Dapatkan permit ubah suai',
              'புதுப்பிப்பு அனுமதி பெறுங்கள்',
            ),
          },
          {
            contentId: 'utility-bill',
            title: texts(
              'Pay for water and power',
              '缴付水电费',
              'Bayar bil air dan elektrik',
              'நீர், மின் கட்டணம் செலுத்துங்கள்',
            ),
          },
        ],
      },
      {
        name: texts('Your neighbourhood', '您的社区', 'Kejiranan anda', 'உங்கள் அக்கம்பக்கம்'),
        services: [
          {
            contentId: 'street-fault',
            title: texts(
              'Report a broken street lamp',
              '报告路灯故障',
              'Lapor lampu jalan rosak',
              'பழுதான தெருவிளக்கைப் புகாரளியுங்கள்',
            ),
          },
          {
            contentId: 'bulky-waste',
            title: texts(
              'Have bulky waste collected',
              '预约大件垃圾回收',
              'Kutipan sampah pukal',
              'பெரிய கழிவுகளை அகற்றக் கோருங்கள்',
            ),
          },
          {
            contentId: 'dog-licence',
            title: texts('License a dog', '申请狗牌', 'Lesen anjing', 'நாய் உரிமம் பெறுங்கள்'),
          },
        ],
      },
    ],
  },
  {
    id: 'category-4',
    motif: 'bus',
    name: texts('Transport and travel', '交通与旅行', 'Pengangkutan dan perjalanan', 'போக்குவரத்தும் பயணமும்'),
    description: 'On the road, on the rails and across the border.',
    subGroups: [
      {
        name: texts('On the road', '道路交通', 'Di jalan raya', 'சாலையில்'),
        services: [
          {
            contentId: 'driving-licence',
            title: texts(
              'Renew your driving licence',
              '更新驾驶执照',
              'Perbaharui lesen memandu',
              'ஓட்டுநர் உரிமத்தைப் புதுப்பியுங்கள்',
            ),
          },
          {
            contentId: 'road-tax',
            title: texts('Pay your road tax', '缴付路税', 'Bayar cukai jalan', 'சாலை வரி செலுத்துங்கள்'),
          },
          {
            contentId: 'season-parking',
            title: texts('Buy season parking', '购买季票停车', 'Beli parkir bermusim', 'பருவகால நிறுத்துமிடம் வாங்குங்கள்'),
          },
        ],
      },
      {
        name: texts('Travel', '旅行', 'Perjalanan', 'பயணம்'),
        services: [
          {
            contentId: 'passport',
            title: texts('Renew your passport', '更新护照', 'Perbaharui pasport', 'கடவுச்சீட்டைப் புதுப்பியுங்கள்'),
            subtitle: 'Takes about a week',
            notice: 'Many people travel in the holidays: apply a month before you leave.',
          },
          {
            contentId: 'passport-status',
            title: texts(
              'Passport application status',
              '护照申请进度',
              'Status permohonan pasport',
              'கடவுச்சீட்டு விண்ணப்ப நிலை',
            ),
          },
          {
            contentId: 'travel-register',
            title: texts(
              'Register a journey abroad',
              '出国登记',
              'Daftar perjalanan luar negara',
              'வெளிநாட்டுப் பயணத்தைப் பதிவு செய்யுங்கள்',
            ),
          },
        ],
      },
    ],
  },
  {
    id: 'category-5',
    motif: 'coins',
    name: texts('Money and benefits', '财务与福利', 'Kewangan dan faedah', 'நிதியும் சலுகைகளும்'),
    description: 'What you pay, what you save and what you are entitled to.',
    subGroups: [
      {
        name: texts('Benefits', '福利', 'Faedah', 'சலுகைகள்'),
        services: [
          {
            contentId: 'service-22',
            title: texts('My benefits', '我的福利', 'Faedah saya', 'என் சலுகைகள்'),
            route: 'benefitsList',
          },
          {
            contentId: 'service-23',
            title: texts('Government schemes', '政府计划', 'Skim kerajaan', 'அரசாங்கத் திட்டங்கள்'),
            route: 'governmentSchemes',
          },
          {
            contentId: 'service-30',
            title: texts(
              'Family support calculator',
              '家庭援助计算器',
              'Kalkulator sokongan keluarga',
              'குடும்ப ஆதரவுக் கணிப்பான்',
            ),
            route: 'rqwChildBenefitsCalculatorPage',
          },
        ],
      },
      {
        name: texts('Taxes and savings', '税务与储蓄', 'Cukai dan simpanan', 'வரியும் சேமிப்பும்'),
        services: [
          {
            contentId: 'income-tax',
            title: texts(
              'File your income tax',
              '申报所得税',
              'Isytihar cukai pendapatan',
              'வருமான வரியைத் தாக்கல் செய்யுங்கள்',
            ),
          },
          {
            contentId: 'rvz-balance',
            title: texts('RVZ balances', 'RVZ 余额', 'Baki RVZ', 'RVZ இருப்பு'),
          },
          {
            contentId: 'rvz-nomination',
            title: texts(
              'Name who inherits your RVZ savings',
              '指定 RVZ 储蓄受益人',
              'Penamaan simpanan RVZ',
              'RVZ சேமிப்புக்கு வாரிசை நியமியுங்கள்',
            ),
          },
        ],
      },
    ],
  },
  {
    id: 'category-6',
    motif: 'pram',
    name: texts('Families', '家庭', 'Keluarga', 'குடும்பங்கள்'),
    description: 'From the first scan to the first day at school.',
    subGroups: [
      {
        name: texts('A new child', '新生儿', 'Anak baharu', 'புதிய குழந்தை'),
        services: [
          {
            contentId: 'birth-registration',
            title: texts('Register a birth', '出生登记', 'Daftar kelahiran', 'பிறப்பைப் பதிவு செய்யுங்கள்'),
            subtitle: 'Within 42 days',
          },
          {
            contentId: 'family-grant',
            page: '/services/family-grant',
            title: texts(
              'Apply for the family grant',
              '申请家庭补助',
              'Mohon geran keluarga',
              'குடும்ப மானியத்துக்கு விண்ணப்பியுங்கள்',
            ),
          },
          {
            contentId: 'parental-leave',
            title: texts('Claim parental leave', '申请育儿假', 'Tuntut cuti ibu bapa', 'பெற்றோர் விடுப்பைக் கோருங்கள்'),
          },
        ],
      },
      {
        name: texts(
          'Childcare and marriage',
          '托儿与婚姻',
          'Jagaan anak dan perkahwinan',
          'குழந்தைப் பராமரிப்பும் திருமணமும்',
        ),
        services: [
          {
            contentId: 'service-24',
            title: texts('Find a preschool', '寻找幼儿园', 'Cari prasekolah', 'பாலர் பள்ளியைத் தேடுங்கள்'),
            route: 'psDisclaimerPage',
          },
          {
            contentId: 'service-27',
            title: texts(
              'Find an approved institution',
              '寻找认可机构',
              'Cari institusi diluluskan',
              'அங்கீகரிக்கப்பட்ட நிறுவனத்தைத் தேடுங்கள்',
            ),
            route: 'craiCategoriesPage',
          },
          {
            contentId: 'marriage-notice',
            title: texts('Give notice of a marriage', '提交结婚通知', 'Notis perkahwinan', 'திருமண அறிவிப்பு'),
          },
          {
            contentId: 'service-20',
            title: texts('Events for families', '家庭活动', 'Acara keluarga', 'குடும்ப நிகழ்வுகள்'),
            route: 'events',
          },
        ],
      },
    ],
  },
  {
    id: 'category-7',
    motif: 'book',
    name: texts('Education', '教育', 'Pendidikan', 'கல்வி'),
    description: 'Schools, grants and learning at any age.',
    subGroups: [
      {
        name: texts('School', '学校', 'Sekolah', 'பள்ளி'),
        services: [
          {
            contentId: 'school-registration',
            title: texts(
              'Register for primary school',
              '小学报名',
              'Daftar sekolah rendah',
              'தொடக்கப் பள்ளிக்குப் பதிவு செய்யுங்கள்',
            ),
          },
          {
            contentId: 'exam-results',
            title: texts(
              'See your exam results',
              '查询考试成绩',
              'Lihat keputusan peperiksaan',
              'தேர்வு முடிவுகளைப் பாருங்கள்',
            ),
          },
          {
            contentId: 'school-meals',
            title: texts(
              'Apply for free school meals',
              '申请免费校餐',
              'Mohon makanan sekolah percuma',
              'இலவசப் பள்ளி உணவுக்கு விண்ணப்பியுங்கள்',
            ),
          },
        ],
      },
      {
        name: texts('After school', '毕业之后', 'Selepas sekolah', 'பள்ளிக்குப் பிறகு'),
        services: [
          {
            contentId: 'student-loan',
            title: texts(
              'Apply for a student loan',
              '申请助学贷款',
              'Mohon pinjaman pelajar',
              'மாணவர் கடனுக்கு விண்ணப்பியுங்கள்',
            ),
          },
          {
            contentId: 'library-card',
            title: texts('Get a library card', '申请图书证', 'Dapatkan kad perpustakaan', 'நூலக அட்டை பெறுங்கள்'),
          },
        ],
      },
    ],
  },
  {
    id: 'category-8',
    motif: 'shield',
    name: texts(
      'Identity, safety and law',
      '身份、安全与法律',
      'Identiti, keselamatan dan undang-undang',
      'அடையாளம், பாதுகாப்பு, சட்டம்',
    ),
    description: 'Who you are, and who helps when something goes wrong.',
    subGroups: [
      {
        name: texts('Identity', '身份', 'Identiti', 'அடையாளம்'),
        services: [
          {
            contentId: 'identity-card',
            title: texts('Replace your identity card', '补办身份证', 'Ganti kad pengenalan', 'அடையாள அட்டையை மாற்றுங்கள்'),
          },
          {
            contentId: 'new-address',
            title: texts('Report a new address', '更新住址', 'Lapor alamat baharu', 'புதிய முகவரியைத் தெரிவியுங்கள்'),
          },
        ],
      },
      {
        name: texts('Police and courts', '警方与法院', 'Polis dan mahkamah', 'காவல்துறையும் நீதிமன்றமும்'),
        services: [
          {
            contentId: 'police-report',
            title: texts('Make a police report', '报警', 'Buat laporan polis', 'காவல்துறையில் புகார் செய்யுங்கள்'),
            subtitle: 'In an emergency call 999',
          },
          {
            contentId: 'scam-check',
            title: texts(
              'Check a message for a scam',
              '查证诈骗信息',
              'Semak mesej penipuan',
              'மோசடிச் செய்தியா எனச் சரிபாருங்கள்',
            ),
          },
          {
            contentId: 'will-register',
            title: texts('Register a will', '登记遗嘱', 'Daftar wasiat', 'உயிலைப் பதிவு செய்யுங்கள்'),
          },
        ],
      },
    ],
  },
];

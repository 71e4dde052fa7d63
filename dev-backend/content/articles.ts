/*
 * Holds the articles, schemes and guides as compact rows and turns them into content items when
 * the module loads. Each list passes through numbered, which derives an item's id from the list's
 * type and the row's position, so the order of rows is data and not just layout. Other modules
 * rely on it in two ways: banners link to pages by id, such as resource-3 and resource-4, and the
 * campaign picks items by array index. Before adding, moving or removing a row, check both,
 * because a shifted id still leads to a page, only to a different one.
 */
import type { TargetAudience, Topic } from '../../contracts/content/classification';
import type { ContentType } from '../../contracts/content/content-enumerations';
import type { QELTranslation } from '../../contracts/content/translation';
import { type ContentItem, contentItem } from './content-item';
import { texts } from './texts';

/**
 * A row is read by position, so the order title, summary, topics, audiences must be kept. Only the
 * title is translated, through texts, in the order English, Chinese, Malay, Tamil; the summary is
 * a single English string. Topics and audiences are both arrays of strings, told apart by their
 * unions: a misspelt topic, or an audience that is not also a topic put in the wrong array, is a
 * compile error. The id is deliberately absent from the row, since it comes from the position.
 */
type Row = readonly [QELTranslation, summary: string, topics: readonly Topic[], audiences: readonly TargetAudience[]];

/**
 * Ids count from 1 while array indexes count from 0: the row at index 3 of the Resource list, the
 * one about scams, becomes resource-4. The lowercased type keeps the lists apart, so resource-1,
 * benefit-1 and guide-1 can exist side by side. Counting starts again with each call, so use one
 * call per type; a second Resource list would repeat resource-1. A row put at the front raises the
 * id of every row after it by one: the scam article would become resource-5, and the scam-alert
 * banner would open the article on walking instead.
 */
const numbered = (type: ContentType, rows: readonly Row[]): ContentItem[] =>
  rows.map(([title, summary, topics, audiences], index) =>
    contentItem({ type, contentId: `${type.toLowerCase()}-${index + 1}`, title, summary, topics, audiences }),
  );

/** The latest come first, in this list and in those below. */
export const articles = numbered('Resource', [
  [
    texts('Sleeping through the night', '一觉睡到天亮', 'Tidur sepanjang malam', 'இரவு முழுவதும் உறங்குதல்'),
    'Five habits that help babies, and their parents, to a calm night.',
    ['Parenting', 'Wellness'],
    ['Newborns', 'Babies', 'Parents'],
  ],
  [
    texts('The first hundred words', '最初的一百个词', 'Seratus perkataan pertama', 'முதல் நூறு சொற்கள்'),
    'How children learn to speak, in one language or in three.',
    ['Parenting', 'School'],
    ['Toddlers', 'Parents'],
  ],
  [
    texts('Walking keeps you young', '步行让您保持年轻', 'Berjalan kaki mengekalkan kemudaan', 'நடைப்பயிற்சி இளமை காக்கும்'),
    'Thirty minutes a day are enough. Eight routes along the harbour, with benches.',
    ['Fitness', 'Ageing'],
    ['Seniors', 'Adults'],
  ],
  [
    texts(
      'Spot a scam in ten seconds',
      '十秒识破骗局',
      'Kesan penipuan dalam sepuluh saat',
      'பத்து வினாடிகளில் மோசடியைக் கண்டறியுங்கள்',
    ),
    'No office of Estavia ever asks for your password. What to do when somebody does.',
    ['Scams and fraud', 'Online safety'],
    ['Adults', 'Seniors', 'Young adults'],
  ],
  [
    texts(
      'Lunch boxes that come back empty',
      '吃得干干净净的便当',
      'Bekal yang habis dimakan',
      'காலியாகத் திரும்பும் உணவுப் பெட்டிகள்',
    ),
    'Twelve quick ideas from the kitchens of our schools.',
    ['Food and nutrition', 'School'],
    ['Children', 'Young children', 'Parents'],
  ],
  [
    texts(
      'Your first flat, step by step',
      '首次购房，逐步指南',
      'Flat pertama anda, langkah demi langkah',
      'உங்கள் முதல் வீடு, படிப்படியாக',
    ),
    'From the ballot to the keys: what happens when, and what it costs.',
    ['Buying a home', 'Loans'],
    ['Young adults', 'Adults'],
  ],
  [
    texts('What goes into the blue bin', '蓝色垃圾桶里放什么', 'Apa yang masuk tong biru', 'நீலத் தொட்டியில் எதைப் போடுவது'),
    'Paper, tins, bottles and six things that never belong there.',
    ['Recycling', 'Nature'],
    ['Families', 'Adults'],
  ],
  [
    texts(
      'Talking about money with teenagers',
      '与青少年谈钱',
      'Berbincang tentang wang dengan remaja',
      'பதின்வயதினருடன் பணம் பற்றிப் பேசுதல்',
    ),
    'Pocket money, first jobs and why a budget is freedom.',
    ['Financial planning', 'Savings'],
    ['Teenagers', 'Parents'],
  ],
  [
    texts('Caring for somebody at home', '在家照顾家人', 'Menjaga seseorang di rumah', 'வீட்டில் ஒருவரைப் பராமரித்தல்'),
    'Where carers find a break, advice and each other.',
    ['Caregiving', 'Mental health'],
    ['Adults', 'Seniors'],
  ],
  [
    texts('By ferry to the islands', '乘渡轮游离岛', 'Ke pulau dengan feri', 'படகில் தீவுகளுக்கு'),
    'Three day trips that need no car and hardly any planning.',
    ['Travel', 'Public transport'],
    ['Families', 'Seniors'],
  ],
  [
    texts('Back to work after a break', '重返职场', 'Kembali bekerja selepas berehat', 'இடைவேளைக்குப் பின் மீண்டும் வேலைக்கு'),
    'How Ilka Brandvik became a train driver at 48.',
    ['Career', 'Skills training'],
    ['Adults', 'Parents'],
  ],
  [
    texts(
      'The old lighthouse reopens',
      '老灯塔重新开放',
      'Rumah api lama dibuka semula',
      'பழைய கலங்கரை விளக்கம் மீண்டும் திறப்பு',
    ),
    'Two hundred steps, one keeper and the best view of Norvale.',
    ['History', 'Culture'],
    ['Families', 'Seniors'],
  ],
  [
    texts('Vaccinations at a glance', '疫苗接种一览', 'Vaksinasi sepintas lalu', 'தடுப்பூசிகள் ஒரு பார்வையில்'),
    'Which ones your child needs, and when.',
    ['Immunisation', 'Parenting'],
    ['Newborns', 'Babies', 'Toddlers', 'Parents'],
  ],
  [
    texts('A stronger password', '更安全的密码', 'Kata laluan yang lebih kukuh', 'வலுவான கடவுச்சொல்'),
    'Three unrelated words beat one clever one.',
    ['Online safety', 'Digital literacy'],
    ['Adults', 'Teenagers', 'Seniors'],
  ],
  [
    texts('Eating well in pregnancy', '孕期饮食', 'Pemakanan sihat semasa hamil', 'கர்ப்ப காலத்தில் நல்ல உணவு'),
    'What is good for two, and what had better wait.',
    ['Pregnancy', 'Food and nutrition'],
    ['Parents-to-be'],
  ],
  [
    texts('Repair it instead', '修一修，再用', 'Baiki sahaja', 'பழுது பாருங்கள்'),
    'The repair cafés of Estavia mend toasters, trousers and toys for nothing.',
    ['Recycling', 'Volunteering'],
    ['Families', 'Adults'],
  ],
  [
    texts('Planning your retirement', '规划退休生活', 'Merancang persaraan', 'ஓய்வுக்காலத்தைத் திட்டமிடுதல்'),
    'What the RVZ pays, what it does not, and how small sums grow.',
    ['Retirement', 'RVZ'],
    ['Seniors', 'Adults'],
  ],
  [
    texts('Safe on two wheels', '安全骑行', 'Selamat di atas dua roda', 'இரு சக்கரங்களில் பாதுகாப்பு'),
    'The new rules for bicycles and scooters, with pictures.',
    ['Personal mobility devices', 'Traffic'],
    ['Children', 'Teenagers', 'Adults'],
  ],
  [
    texts('Ready for the rainy season', '为雨季做好准备', 'Bersedia untuk musim hujan', 'மழைக்காலத்திற்குத் தயார்'),
    'Check these five things before the water comes.',
    ['Flooding', 'Emergency services'],
    ['Families', 'Adults'],
  ],
  [
    texts('Learning never ends', '活到老，学到老', 'Belajar sepanjang hayat', 'கற்றலுக்கு முடிவில்லை'),
    'Evening classes from astronomy to accordion.',
    ['Lifelong learning', 'Crafts and hobbies'],
    ['Seniors', 'Adults'],
  ],
  [
    texts('Homework without tears', '轻松做功课', 'Kerja rumah tanpa air mata', 'கண்ணீரின்றி வீட்டுப்பாடம்'),
    'A fixed place, a fixed time, and breaks that are breaks.',
    ['School', 'Parenting'],
    ['Children', 'Parents'],
  ],
  [
    texts(
      'Making friends with a new neighbour',
      '与新邻居交朋友',
      'Berkawan dengan jiran baharu',
      'புதிய அண்டை வீட்டாருடன் நட்பு',
    ),
    'Why a plate of biscuits works in every language.',
    ['Relationships', 'Volunteering'],
    ['Adults', 'Families'],
  ],
  [
    texts('Swim before you sail', '先学游泳，再去航海', 'Berenang sebelum belayar', 'படகோட்டும் முன் நீந்துங்கள்'),
    'Courses at the public pools, from ducklings to lifeguards.',
    ['Water sports', 'Fitness'],
    ['Young children', 'Children', 'Parent and child'],
  ],
  [
    texts('How to read your payslip', '如何看懂工资单', 'Cara membaca slip gaji', 'சம்பளச் சீட்டைப் படிப்பது எப்படி'),
    'Gross, net and everything between.',
    ['Career', 'Tax'],
    ['Young adults'],
  ],
  [
    texts('A dog, or not yet?', '现在养狗合适吗？', 'Bela anjing sekarang?', 'நாய் வளர்க்கலாமா?'),
    'Ten honest questions before you go to the shelter.',
    ['Pets', 'Nature'],
    ['Families', 'Children'],
  ],
  [
    texts(
      'When worries keep you awake',
      '当忧虑让您失眠',
      'Apabila risau mengganggu tidur',
      'கவலைகள் தூக்கத்தைக் கெடுக்கும்போது',
    ),
    'Somebody answers at 1800 000 0000, day and night.',
    ['Mental health', 'Wellness'],
    ['Teenagers', 'Young adults', 'Adults'],
  ],
]);

/**
 * Twelve rows, benefit-1 to benefit-12. The campaign on the home page takes indexes 4, 1 and 9
 * from here, which are First Key (benefit-5), Warm Home (benefit-2) and Green Roof (benefit-10).
 * With one new row at the front, the same indexes would give Second Start, Family grant and Little
 * Explorer, without any error. If the list shrank to nine rows, index 9 would be undefined and the
 * campaign would simply show one item fewer. The family-grant banner is not affected by the order,
 * as it links to a page under /services and not to an id from this list.
 */
export const schemes = numbered('Benefit', [
  [
    texts('Family grant', '家庭补助', 'Geran keluarga', 'குடும்ப மானியம்'),
    'A monthly sum for every child, from birth to the sixth birthday.',
    ['Financial assistance', 'Parenting'],
    ['Newborns', 'Babies', 'Toddlers', 'Parents', 'Families'],
  ],
  [
    texts('Warm Home', '温馨家园', 'Rumah Selesa', 'இதமான இல்லம்'),
    'Half the price of new windows and a better boiler.',
    ['Subsidies', 'Energy'],
    ['Families', 'Seniors'],
  ],
  [
    texts('Silver Pass', '银发通行证', 'Pas Perak', 'வெள்ளி அனுமதி'),
    'Trains, trams and museums for less from the sixtieth birthday.',
    ['Schemes', 'Public transport'],
    ['Seniors'],
  ],
  [
    texts('Second Start', '再出发', 'Permulaan Kedua', 'இரண்டாம் தொடக்கம்'),
    'Pays your course when you learn a new trade after forty.',
    ['Skills training', 'Subsidies'],
    ['Adults'],
  ],
  [
    texts('First Key', '第一把钥匙', 'Kunci Pertama', 'முதல் சாவி'),
    'A grant for people who buy their first flat.',
    ['Buying a home', 'Schemes'],
    ['Young adults', 'Adults'],
  ],
  [
    texts('School Bag', '书包计划', 'Beg Sekolah', 'பள்ளிப் பை'),
    'Books, a uniform and one warm meal a day for children of small incomes.',
    ['School', 'Financial assistance'],
    ['Children', 'Young children', 'Parents'],
  ],
  [
    texts('Carer Days', '看护假', 'Hari Penjaga', 'பராமரிப்பாளர் நாட்கள்'),
    'Ten paid days off a year for those who care for a relative.',
    ['Caregiving', 'Leave'],
    ['Adults'],
  ],
  [
    texts('Healthy Smile', '健康笑容', 'Senyuman Sihat', 'ஆரோக்கியப் புன்னகை'),
    'Two dental checks a year at no cost.',
    ['Subsidies', 'Health conditions'],
    ['Children', 'Seniors'],
  ],
  [
    texts('Little Explorer', '小小探险家', 'Penjelajah Kecil', 'சிறு ஆய்வாளர்'),
    'A voucher for toys and books when your child turns one.',
    ['Schemes', 'Parenting'],
    ['Babies', 'Parents'],
  ],
  [
    texts('Green Roof', '绿色屋顶', 'Bumbung Hijau', 'பசுமைக் கூரை'),
    'Money for everybody who turns a flat roof into a garden.',
    ['Subsidies', 'Nature'],
    ['Adults', 'Families'],
  ],
  [
    texts('Small Shop', '小店扶持', 'Kedai Kecil', 'சிறு கடை'),
    'A cheap loan for shops with fewer than ten people.',
    ['Small business', 'Loans'],
    ['Adults', 'Young adults'],
  ],
  [
    texts('Legal Friend', '法律之友', 'Rakan Guaman', 'சட்ட நண்பர்'),
    'A lawyer for an hour, whatever you earn.',
    ['Policies', 'Advance directives'],
    ['Adults', 'Seniors'],
  ],
]);

/**
 * Eight rows, guide-1 to guide-8, built the same way as the two lists above. A row placed before
 * National service, now guide-5, would take that id and push National service to guide-6 and the
 * last guide to guide-9. A row added at the end leaves the existing ids alone, but then stands in
 * the place of the oldest guide, because the order also expresses age. Whoever stores or links a
 * guide's id therefore has to follow such a change.
 */
export const guides = numbered('Guide', [
  [
    texts('Expecting a baby', '迎接新生命', 'Menanti kelahiran', 'குழந்தையை எதிர்பார்த்து'),
    'Forty weeks, one page a week.',
    ['Pregnancy', 'Parenting'],
    ['Parents-to-be', 'Parents'],
  ],
  [
    texts('Moving house', '搬家', 'Berpindah rumah', 'வீடு மாறுதல்'),
    'Who has to know, and what to cancel.',
    ['Buying a home', 'Renting a home'],
    ['Adults', 'Families'],
  ],
  [
    texts('Starting school', '入学', 'Mula bersekolah', 'பள்ளி தொடக்கம்'),
    'From registration to the first morning.',
    ['School', 'Parenting'],
    ['Young children', 'Parents'],
  ],
  [
    texts('Leaving work', '退休', 'Bersara', 'பணி ஓய்வு'),
    'Pension, health and plenty of time.',
    ['Retirement', 'RVZ'],
    ['Seniors', 'Adults'],
  ],
  [
    texts('National service', '国民服役', 'Perkhidmatan negara', 'தேசிய சேவை'),
    'What to pack, what you are paid, whom to call.',
    ['National Service', 'Career'],
    ['Young adults', 'Teenagers'],
  ],
  [
    texts('Opening a shop', '开店', 'Membuka kedai', 'கடை திறத்தல்'),
    'Licences, taxes and the first customer.',
    ['Small business', 'Business licences'],
    ['Adults', 'Young adults'],
  ],
  [
    texts('When somebody dies', '当亲人离世', 'Apabila seseorang meninggal', 'ஒருவர் இறக்கும்போது'),
    'The first days, one thing after the other.',
    ['Death and bereavement', 'Estate planning'],
    ['Adults', 'Seniors', 'Families'],
  ],
  [
    texts('Travelling with children', '带孩子旅行', 'Melancong bersama anak', 'குழந்தைகளுடன் பயணம்'),
    'Passports, vaccinations and long flights.',
    ['Travel', 'Passport and visas'],
    ['Families', 'Parents'],
  ],
]);

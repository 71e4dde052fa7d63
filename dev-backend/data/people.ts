import { daysFromToday, yearsAgo } from './dates';

/** The invented residents of Estavia who use the local backend. */
export type Child = { name: string; birthCertificateNumber: string; dateOfBirth: string; sex: 'M' | 'F' };

export type Person = {
  key: string;
  /** One line for the login page, which lets a developer choose. */
  about: string;
  name: string;
  sex: 'M' | 'F';
  dateOfBirth: string;
  residentialStatus: 'citizen' | 'permanent-resident' | 'foreigner';
  maritalStatus: 'single' | 'married' | 'widowed';
  mobileNumber: string;
  email: string;
  address: { block: string; street: string; floor: string; unit: string; postalCode: string; building?: string };
  children: Child[];
  expecting?: { deliveryDate: string };
  isStaff?: boolean;
};

const home = { block: '12', street: 'Lantern Walk', floor: '07', unit: '114', postalCode: '310012' };

export const people = (): Person[] => [
  {
    key: 'parent',
    about: 'A mother of two who expects a third child',
    name: 'Maren Solvik',
    sex: 'F',
    dateOfBirth: yearsAgo(34),
    residentialStatus: 'citizen',
    maritalStatus: 'married',
    mobileNumber: '81234567',
    email: 'maren.solvik@post.example',
    address: home,
    children: [
      { name: 'Iva Solvik', birthCertificateNumber: 'T2100001', dateOfBirth: yearsAgo(5, 40), sex: 'F' },
      { name: 'Oskar Solvik', birthCertificateNumber: 'T2300002', dateOfBirth: yearsAgo(2, 100), sex: 'M' },
    ],
    expecting: { deliveryDate: daysFromToday(120) },
    isStaff: true,
  },
  {
    key: 'senior',
    about: 'A retired man who lives alone',
    name: 'Benedek Tarn',
    sex: 'M',
    dateOfBirth: yearsAgo(71),
    residentialStatus: 'citizen',
    maritalStatus: 'widowed',
    mobileNumber: '82345678',
    email: 'b.tarn@post.example',
    address: { block: '3', street: 'Old Harbour Road', floor: '02', unit: '08', postalCode: '090003' },
    children: [],
  },
  {
    key: 'serviceman',
    about: 'A young man in national service',
    name: 'Dario Lindqvale',
    sex: 'M',
    dateOfBirth: yearsAgo(20),
    residentialStatus: 'citizen',
    maritalStatus: 'single',
    mobileNumber: '83456789',
    email: 'dario.lindqvale@post.example',
    address: { block: '88', street: 'Windmill Avenue', floor: '11', unit: '301', postalCode: '560088' },
    children: [],
  },
  {
    key: 'foreigner',
    about: 'A foreigner who works in Estavia',
    name: 'Yunexi Parande',
    sex: 'F',
    dateOfBirth: yearsAgo(29),
    residentialStatus: 'foreigner',
    maritalStatus: 'single',
    mobileNumber: '84567890',
    email: 'yunexi.parande@post.example',
    address: { block: '5A', street: 'Granary Close', floor: '04', unit: '17', postalCode: '229905' },
    children: [],
  },
  {
    key: 'newcomer',
    about: 'A permanent resident without any benefits',
    name: 'Teodor Vask',
    sex: 'M',
    dateOfBirth: yearsAgo(41),
    residentialStatus: 'permanent-resident',
    maritalStatus: 'married',
    mobileNumber: '85678901',
    email: 'teodor.vask@post.example',
    address: { block: '41', street: 'Cedar Terrace', floor: '09', unit: '66', postalCode: '680041' },
    children: [],
  },
];

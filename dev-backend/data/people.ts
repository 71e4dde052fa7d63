/*
 * Describes the residents that developers can log in as, each with a different situation for the
 * app to handle. The records come from a function instead of a constant, so every call calculates
 * the dates anew from the current day, and ages stay the same however long the server runs. Each
 * call also creates new person objects, with only the `home` address shared between calls. Code
 * that reads them has to cope with missing fields and shortened dates.
 */
import { daysFromToday, yearsAgo } from './dates';

/**
 * A date of birth is a string because it can be incomplete. The father's third child has just
 * "YYYY-MM", so code that needs a day must check the length first.
 */
export type Child = {
  name: string;
  /**
   * Missing for one of the father's children, so it can't serve as the key of a child.
   */
  birthCertificateNumber?: string;
  /** "YYYY-MM-DD", or only the part that is known. */
  dateOfBirth: string;
  sex: 'M' | 'F';
};

/** One of the invented residents of Estavia who use the local backend. Some records have gaps, as real ones do. */
export type Person = {
  /**
   * Has to be unique within `people`, since it tells the persons apart.
   */
  key: string;
  /** One line for the login page, where developers choose a person. */
  about: string;
  /**
   * The full name in one string. It can be a single word, as for the islander, so splitting it
   * into a first and a last name may leave one part empty.
   */
  name: string;
  sex: 'M' | 'F';
  /** "YYYY-MM-DD", or only the part that is known. */
  dateOfBirth: string;
  residentialStatus: 'citizen' | 'permanent-resident' | 'foreigner';
  maritalStatus: 'single' | 'married' | 'widowed';
  /**
   * Eight digits without a country code.
   */
  mobileNumber: string;
  email: string;
  /**
   * Absent for the student. The parts are strings because leading zeros count, as in floor "07" or
   * postal code "090003".
   */
  address?: { block: string; street: string; floor: string; unit: string; postalCode: string; building?: string };
  /**
   * An empty list, not a missing field, means that there are no children.
   */
  children: Child[];
  /**
   * Set only while a child is on the way. The date lies 120 days after the current day, so it
   * moves along with the calendar and never arrives.
   */
  expecting?: { deliveryDate: string };
  isStaff?: boolean;
};

/**
 * Kept outside the function, so all calls hand out this same object. A change to it would show up
 * in every later result.
 */
const home = { block: '12', street: 'Lantern Walk', floor: '07', unit: '114', postalCode: '310012' };

/**
 * In `yearsAgo(5, 40)`, the second argument makes the child older by 40 days than exactly five
 * years, so the birthday isn't today. With one argument, as in `yearsAgo(34)`, the person's
 * birthday is always today. Cutting the text to 4 or 7 characters leaves the year, or the year and
 * month.
 */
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
  {
    key: 'student',
    about: 'A student on a pass, without a registered address',
    name: 'Ilmari Quendro',
    sex: 'M',
    dateOfBirth: yearsAgo(23),
    residentialStatus: 'foreigner',
    maritalStatus: 'single',
    mobileNumber: '86789012',
    email: 'ilmari.quendro@post.example',
    children: [],
  },
  {
    key: 'islander',
    about: 'A woman with a single name; only her year of birth is known',
    name: 'Sarinoa',
    sex: 'F',
    dateOfBirth: yearsAgo(47).slice(0, 4),
    residentialStatus: 'permanent-resident',
    maritalStatus: 'single',
    mobileNumber: '87890123',
    email: 'sarinoa@post.example',
    address: { block: '7', street: 'Ferry Lane', floor: '03', unit: '21', postalCode: '460007' },
    children: [],
  },
  {
    key: 'father',
    about: 'A father of three; one child has no certificate number, one no full date of birth',
    name: 'Emeric Dalvane',
    sex: 'M',
    dateOfBirth: yearsAgo(38),
    residentialStatus: 'citizen',
    maritalStatus: 'married',
    mobileNumber: '88901234',
    email: 'emeric.dalvane@post.example',
    address: { block: '21', street: 'Orchid Rise', floor: '10', unit: '45', postalCode: '820021' },
    children: [
      { name: 'Nela Dalvane', birthCertificateNumber: 'T2200003', dateOfBirth: yearsAgo(4, 30), sex: 'F' },
      { name: 'Timo Dalvane', dateOfBirth: yearsAgo(1, 90), sex: 'M' },
      { name: 'Ruven Dalvane', birthCertificateNumber: 'T2000004', dateOfBirth: yearsAgo(6).slice(0, 7), sex: 'M' },
    ],
  },
];

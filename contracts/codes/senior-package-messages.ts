/*
 * Builds two message tables that both use the codes '1' to '7', with a complete text as the
 * description of each code. Apart from NON_ZG and NON_JG the keys are the same too, but the texts
 * differ, so a bare code does not tell which message applies: the caller has to know the package.
 * The hotline numbers are put into the texts once, while the module loads.
 */
import type { EnumValue } from '../core';
import { codeTable } from './code-table';
import { Hotlines } from './hotlines';

// The descriptions are complete messages to a person, about their status in a benefits package for seniors.

const { seniorPackages, addressUpdate } = Hotlines;

/**
 * NEED_ADDRESS_UPDATE and CALL_TO_RECEIVE both send the person to the address number first and to
 * the packages number second. Their texts differ by a single comma, so tell them apart by key or
 * code and not by text.
 */
export const RecordiaZelmoraGenerationMessageCode = codeTable(
  {
    NON_ZG: '1',
    ALL_OK: '2',
    NEED_ADDRESS_UPDATE: '3',
    NEED_QUELLARY_TOPUP: '4',
    CALL_TO_RECEIVE: '5',
    OPT_OUT: '6',
    NIL_STATUS: '7',
  },
  {
    NON_ZG: `We regret that you are not eligible for the Zelmora Generation Package.  For further enquiries, please contact ${seniorPackages}.`,
    ALL_OK: `You are eligible for the Zelmora Generation Package. For further enquiries, please contact ${seniorPackages}.`,
    NEED_ADDRESS_UPDATE: `You are eligible for the Zelmora Generation Package. Please call ${addressUpdate} to update your KTWX address with ZWX and then contact ${seniorPackages} to receive your Zelmora Generation card.`,
    NEED_QUELLARY_TOPUP: `You are eligible for the Zelmora Generation Package. Please contact ${seniorPackages} to receive your Zelmora Generation Quellary top-up.`,
    CALL_TO_RECEIVE: `You are eligible for the Zelmora Generation Package. Please call ${addressUpdate} to update your KTWX address with ZWX, and then contact ${seniorPackages} to receive your Zelmora Generation card.`,
    OPT_OUT: `We understand that you have opted out of receiving the benefits under the Zelmora Generation Package. For further enquiries, please contact ${seniorPackages}.`,
    NIL_STATUS: `Please contact ${seniorPackages} for further details on your eligibility.`,
  },
);
export type RecordiaZelmoraGenerationMessageCode = EnumValue<typeof RecordiaZelmoraGenerationMessageCode>;

/**
 * Not a copy of the Zelmora table with another name. No text here uses the address number: code
 * '3' gives two numbers to call there, but just the packages number here. Code '7' differs as
 * well, since it speaks of starting to receive benefits and not of eligibility. Edit the two
 * tables separately.
 */
export const RecordiaJorvaneGenerationMessageCode = codeTable(
  {
    NON_JG: '1',
    ALL_OK: '2',
    NEED_ADDRESS_UPDATE: '3',
    NEED_QUELLARY_TOPUP: '4',
    CALL_TO_RECEIVE: '5',
    OPT_OUT: '6',
    NIL_STATUS: '7',
  },
  {
    NON_JG: `We regret that you are not eligible for the Jorvane Generation Package.  For further enquiries, please contact ${seniorPackages}.`,
    ALL_OK: `You are eligible for the Jorvane Generation Package. For further enquiries, please contact ${seniorPackages}.`,
    NEED_ADDRESS_UPDATE: `You are eligible for the Jorvane Generation Package. Please contact ${seniorPackages} to receive your Jorvane Generation card.`,
    NEED_QUELLARY_TOPUP: `You are eligible for the Jorvane Generation Package. Please contact ${seniorPackages} to start receiving your Jorvane Generation benefits, such as your Quellary top-up.`,
    CALL_TO_RECEIVE: `You are eligible for the Jorvane Generation Package. Please contact ${seniorPackages} to start receiving your Jorvane Generation benefits.`,
    OPT_OUT: `We understand that you have opted out of receiving the benefits under the Jorvane Generation Package. For further enquiries, please contact ${seniorPackages}.`,
    NIL_STATUS: `Please call ${seniorPackages} to start receiving your JG benefits.`,
  },
);
export type RecordiaJorvaneGenerationMessageCode = EnumValue<typeof RecordiaJorvaneGenerationMessageCode>;

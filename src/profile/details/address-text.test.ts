import { expect, it } from 'vitest';
import { transformV3ToAddress } from '../person-data/recordia-person';
import { getAddress } from './address-text';

const textOf = (address: Record<string, string>) => {
  const attributes = Object.entries(address).map(([name, value]) => [name, name === 'type' ? value : { value }]);
  const registeredAddress = transformV3ToAddress({ country: { code: 'QZ' }, ...Object.fromEntries(attributes) });
  return getAddress({ registeredAddress });
};

const street = { type: 'QZ', block: '10', street: 'MAIN ROAD', postal: '310010' };
const abroad = { type: 'XX', block: '10' };

it.each([
  [{ ...street, floor: '05', unit: '123' }, '10 MAIN ROAD,\n#05-123\nESTAVIA 310010'],
  [{ ...street, building: 'PLAZA', floor: '01', unit: '02' }, '10 MAIN ROAD,\nPLAZA, #01-02\nESTAVIA 310010'],
  [{ ...street, building: 'PLAZA', floor: '01' }, '10 MAIN ROAD,\nPLAZA, #01-\nESTAVIA 310010'],
  [street, '10 MAIN ROAD,\nESTAVIA 310010'],
  [{ ...abroad, line1: '4 HARBOUR STREET', line2: 'PORT ELLERY' }, '4 HARBOUR STREET\nPORT ELLERY'],
  [{ ...abroad, line1: '4 HARBOUR STREET' }, '4 HARBOUR STREET'],
  [abroad, 'No information available.'],
])('formats the address %j', (address, text) => expect(textOf(address)).toBe(text));

it('shows "No information available." without an address', () => {
  expect(getAddress({ registeredAddress: null })).toBe('No information available.');
});

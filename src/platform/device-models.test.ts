import { expect, it } from 'vitest';
import { iPhoneShape, isModelListed } from './device-models';

it.each([
  ['iPhone9,1', 'button'],
  ['iPhone10,1', 'button'],
  ['iPhone10,6', 'notch'],
  ['iPhone12,8', 'button'],
  ['iPhone14,5', 'notch'],
  ['iPhone14,6', 'button'],
  ['iPhone15,2', 'island'],
  ['iPhone17,5', 'notch'],
  ['iPad13,1', 'button'],
  [null, 'button'],
])('gives %s the shape "%s"', (model, shape) => expect(iPhoneShape(model)).toBe(shape));

it.each([
  ['SM-A125F', 'M2101, sm-a125f', true],
  ['SM-A12', 'SM-A125F', false],
  ['', '', false],
  [null, 'null', false],
])('compares the full model name %s with "%s"', (model, list, found) => expect(isModelListed(model, list)).toBe(found));

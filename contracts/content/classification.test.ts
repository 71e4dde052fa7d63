/*
 * Tests the links between topics and categories in both directions, and the lookups on content
 * types.
 */
import { describe, expect, it } from 'vitest';
import { convertEnumIntoArray } from '../core';
import { Category, Topic } from './classification';
import { ContentType } from './content-enumerations';

describe('classification', () => {
  it('maps topics to categories and back', () => {
    expect(Topic.fn.getCategoriesOf('Fitness')).toEqual(['Health', 'Sports and Recreation']);
    // Positions count from 0, so Fitness is the fourth topic of Health.
    expect(Category.fn.getTopicsOf('Health')?.indexOf('Fitness')).toBe(3);
    expect(Category.fn.getTopicsOf('Sports and Recreation')?.slice(0, 2)).toEqual(['Fitness', 'Adventure sports']);
    // One size per category, in the order of `values()`. A topic with two categories, such as
    // Fitness, counts in both, so adding it to a category changes that category's number.
    const sizes = Category.fn.values().map((category) => Category.fn.getTopicsOf(category)?.length);
    expect(sizes).toEqual([4, 4, 6, 10, 12, 11, 3, 6, 10, 7, 5, 8, 11]);
  });

  // 'Health' is a category and not a topic, so even its exact spelling finds nothing.
  it('matches values exactly', () => {
    expect(['FITNESS', 'fitness', 'Health'].map(Topic.fn.getCategoriesOf)).toEqual([undefined, undefined, undefined]);
    expect(Category.fn.getTopicsOf('HEALTH')).toBeUndefined();
  });
});

// The value lookup ignores case and turns 'event' into 'Event', but the key lookup finds nothing
// for the same text.
it('keeps the list of article types out of the content types', () => {
  const values = ['Benefit', 'Event', 'Resource', 'EService', 'ServiceBundle', 'Guide'];
  expect(ContentType.fn.values()).toEqual(values);
  expect(convertEnumIntoArray(ContentType)).toEqual(values);
  expect([ContentType.fn.toEnumValue('event'), ContentType.fn.toEnumKey('event')]).toEqual(['Event', undefined]);
});

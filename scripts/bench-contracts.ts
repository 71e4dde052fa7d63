// Measures how fast contract records are converted and registered: `npx tsx scripts/bench-contracts.ts`.
import { performance } from 'node:perf_hooks';
import { ApiRecord, IsNotEmpty, IsString, instanceToPlain, plainToInstance, Type } from '../contracts/core';

/**
 * `amount` has no decorator, so the measurement includes a plain field beside the checked ones.
 */
class Entry extends ApiRecord<Entry> {
  @IsString() id!: string;
  @IsNotEmpty() title!: string;
  @IsString({ isOptional: true }) note?: string;
  amount!: number;
}

class Item extends ApiRecord<Item> {
  @IsString() id!: string;
  @Type(() => Entry) first!: Entry;
  @Type(() => Entry) entries!: Entry[];
}

const entry = (id: string) => ({ id, title: `Entry ${id}`, note: 'A short note', amount: 12.5 });
/**
 * Each item holds seven entries, one alone and six in a list: 2,000 items make 16,000 records a
 * run.
 */
const wire = Array.from({ length: 2000 }, (_, index) => ({
  id: String(index),
  first: entry('0'),
  entries: ['1', '2', '3', '4', '5', '6'].map(entry),
}));

/**
 * Sorts 15 times by number and takes index 7, with seven on either side, so a few slow runs hardly
 * matter.
 */
function median(run: () => void): string {
  const times = Array.from({ length: 15 }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return `${times.sort((a, b) => a - b)[7]?.toFixed(1)} ms`;
}

/**
 * Converted outside the measurement, so the second figure covers only the way back.
 */
const items = plainToInstance(Item, wire);
console.log(
  'from the wire:',
  median(() => plainToInstance(Item, wire)),
);
console.log(
  'to the wire:  ',
  median(() => items.map((item) => instanceToPlain(item))),
);

const start = performance.now();
for (let index = 0; index < 1000; index++) {
  // Declared inside the loop, so every pass creates a new class and runs its decorators again.
  class Sample extends ApiRecord<Sample> {
    @IsString() id!: string;
    @IsNotEmpty() title!: string;
    @IsString({ isOptional: true, maxLength: 65 }) note?: string;
    @Type(() => Entry) entry?: Entry;
    @Type(() => Entry) @IsNotEmpty() entries?: Entry[];
  }
  void Sample;
}
console.log('1,000 classes:', `${(performance.now() - start).toFixed(1)} ms`);

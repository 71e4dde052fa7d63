import { ApiRecord, IsNotEmpty, MustBeNumber } from '../core';

/** A point on the map, in degrees. */
export class Coordinate extends ApiRecord<Coordinate> {
  @IsNotEmpty() @MustBeNumber() lat!: number;
  @IsNotEmpty() @MustBeNumber() lng!: number;
}

/** Format of dates in requests and responses. */
export const DateFormat = { joda: 'yyyy-MM-dd' } as const;

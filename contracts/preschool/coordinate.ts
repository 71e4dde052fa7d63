import { ApiRecord, IsNotEmpty, MustBeNumber } from '../core';

/** A point on the map, in degrees. */
export class Coordinate extends ApiRecord<Coordinate> {
  @IsNotEmpty() @MustBeNumber() lat!: number;
  @IsNotEmpty() @MustBeNumber() lng!: number;
}

/** How calendar dates are written on the wire. */
export const DateFormat = { joda: 'yyyy-MM-dd' } as const;

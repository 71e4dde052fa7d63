/** A place in Estavia with its postal code, for address searches, maps and all records that contain an address. */
export type Place = {
  name: string;
  block: string;
  street: string;
  /**
   * Six digits, kept as a string because a sector such as "09" starts with zero.
   */
  postalCode: string;
  latitude: number;
  longitude: number;
};

/**
 * Street, first two digits of the postal code, and the latitude and longitude around which the
 * street's places are spread.
 */
const districts = [
  ['Lantern Walk', '31', 1.332, 103.848],
  ['Old Harbour Road', '09', 1.268, 103.822],
  ['Windmill Avenue', '56', 1.371, 103.846],
  ['Granary Close', '22', 1.306, 103.831],
  ['Cedar Terrace', '68', 1.385, 103.745],
  ['Foundry Street', '38', 1.316, 103.885],
  ['Orchid Rise', '82', 1.402, 103.905],
  ['Ferry Lane', '46', 1.324, 103.932],
  ['Observatory Hill', '60', 1.341, 103.737],
  ['Saltmarsh Drive', '73', 1.436, 103.786],
] as const;

const buildings = ['', 'Community Hub', 'Public Library', 'Family Clinic', 'Market Hall', 'Sports Centre'];

export const places: readonly Place[] = districts.flatMap(([street, sector, latitude, longitude], district) =>
  Array.from({ length: 12 }, (_, index) => {
    // In the second district, index 3 gives block 14, postal code "090314" and the name "Old
    // Market Hall". Even indexes get no name.
    const block = String(1 + index * 4 + district);
    // The coordinates wind outwards from the centre: each step turns by 2.4 radians, and the
    // radius grows from 0.004 to about 0.011 degrees.
    return {
      name: index % 2 ? `${street.split(' ')[0]} ${buildings[1 + (index % 5)]}` : '',
      block,
      street,
      postalCode: `${sector}${String(Number(block) + index * 100).padStart(4, '0')}`,
      latitude: Number((latitude + Math.sin(index * 2.4) * 0.004 * (1 + index / 6)).toFixed(6)),
      longitude: Number((longitude + Math.cos(index * 2.4) * 0.004 * (1 + index / 6)).toFixed(6)),
    };
  }),
);

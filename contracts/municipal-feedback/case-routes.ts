// Base routes of the case service.
export const Cases = { baseRoute: '/api/v1/cases' } as const;
export const Carteval = { baseRoute: '/api/v1/carteval' } as const;
export const Recordia = { baseRoute: '/api/v1/recordia' } as const;
export const CarPark = { baseRoute: '/api/v1/car-park' } as const;
export const MissingPerson = { baseRoute: '/api/v1/missing-person' } as const;
export const Happenings = { baseRoute: '/api/v1/happenings' } as const;

/** Creates an operation's path within the service, and its path through the product's backend. */
export const routesOf = <const P extends string>(internalRoute: P) =>
  ({ internalRoute, route: `/civlane${internalRoute}` }) as const;

/** Same as `routesOf`, for paths that end with an id. */
export function routesWithId(start: string) {
  const internalRoute = (id: string | number) => `${start}/${encodeURIComponent(id)}`;
  return { internalRoute, route: (id: string | number) => `/civlane${internalRoute(id)}` };
}

/** Makes the case service import the user's cases from the municipal case system. The response has no data. */
export const FetchCasesFromZvqz = { method: 'GET', ...routesOf(`${Cases.baseRoute}/zvqz`) } as const;

// These operations for maps and pictures have no records.

export const ReverseGeocode = { method: 'GET', ...routesOf(`${Carteval.baseRoute}/reverse-geo-code`) } as const;
export const ReverseGeocodeXY = { method: 'GET', ...routesOf(`${Carteval.baseRoute}/reverse-geo-code-xy`) } as const;
export const ConvertLatLngToXY = { method: 'GET', ...routesOf(`${Carteval.baseRoute}/convert-latlng-to-xy`) } as const;
export const GetMissingPersonImage = {
  method: 'GET',
  ...routesWithId(`${MissingPerson.baseRoute}/missing-people/image`),
} as const;

export const SampleUrls = {
  product: 'https://kindora.example',
  nationalMap: 'https://carteval.example',
  eservicePage: 'https://kindora.example/eservice',
  articlePage: 'https://kindora.example/article',
  sessionPage: 'https://kindora.example/session',
  summaryImage: 'https://kindora.example/summary.png',
  articleImage: 'https://kindora.example/article.png',
} as const;

export const SamplePlace = {
  street: 'Lantern Walk',
  postalCode: '310012',
  lat: 1.332,
  lng: 103.848,
} as const;

export const SampleContact = { phone: '61230000', email: 'hello@post.example' } as const;

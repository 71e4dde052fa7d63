/*
 * Holds the banners for two carousels and looks one up by id. Each entry is used twice:
 * toCarouselItem turns it into a carousel record with an image address, and the banner route
 * answers that address by calling findBanner with the same id and drawing the same texts. Text and
 * picture therefore change together when an entry is edited here.
 */
import type { Motif } from '../content/draw-picture';

/** A banner's texts are drawn into its picture. The headline has two lines. */
export interface Banner {
  /**
   * Part of the image address and also passed to drawPicture, so it must work as one path segment
   * and be unique across both lists.
   */
  id: string;
  motif: Motif;
  /**
   * With NAVIGATE_TO the location is sent as it stands; with the other two the origin is put
   * directly in front, so the path must start with a slash.
   */
  action: 'VIEW_WEB_VIEW' | 'VIEW_PDF' | 'NAVIGATE_TO';
  /** A path of this backend, or a route of the app. */
  location: string;
  /** Languages without a text show the English banner. */
  texts: { EN: BannerText; MS?: BannerText };
}

/**
 * The title is not drawn: drawBanner skips it, and toCarouselItem sends it as a separate field.
 * The other three are drawn and also joined with spaces as the alternative text.
 */
export type BannerText = readonly [title: string, firstLine: string, secondLine: string, detail: string];

export const familyBanners: readonly Banner[] = [
  {
    id: 'family-grant',
    motif: 'pram',
    action: 'VIEW_WEB_VIEW',
    location: '/services/family-grant',
    texts: {
      EN: ['Family grant', 'A good start', 'for your child', 'Apply for the family grant'],
      MS: ['Geran keluarga', 'Permulaan baik', 'untuk anak anda', 'Mohon geran keluarga'],
    },
  },
  {
    id: 'weekend-events',
    motif: 'ball',
    action: 'NAVIGATE_TO',
    location: 'events',
    texts: {
      EN: ['Events', 'Nothing planned', 'for Saturday?', 'Find an event near you'],
      MS: ['Acara', 'Tiada rancangan', 'hari Sabtu?', 'Cari acara berdekatan'],
    },
  },
  {
    id: 'family-leaflet',
    motif: 'book',
    action: 'VIEW_PDF',
    location: '/services/leaflet.pdf',
    texts: { EN: ['Family leaflet', 'All for families', 'on one page', 'Read the leaflet'] },
  },
  {
    id: 'scam-alert',
    motif: 'shield',
    action: 'VIEW_WEB_VIEW',
    location: '/content/pages/resource-4',
    texts: { EN: ['Spot a scam', 'Ten seconds', 'stop a scam', 'Learn the warning signs'] },
  },
];

/**
 * Page resource-3 is the third row of the articles, so this link depends on the order of that
 * list.
 */
export const seniorBanners: readonly Banner[] = [
  {
    id: 'harbour-walks',
    motif: 'leaf',
    action: 'VIEW_WEB_VIEW',
    location: '/content/pages/resource-3',
    texts: {
      EN: ['Harbour walks', 'Thirty minutes', 'a day are enough', 'Eight walks with benches'],
      MS: ['Jalan pelabuhan', 'Tiga puluh minit', 'sehari memadai', 'Lapan laluan dengan bangku'],
    },
  },
  {
    id: 'senior-events',
    motif: 'heart',
    action: 'NAVIGATE_TO',
    location: 'events',
    texts: { EN: ['Events', 'Good company', 'keeps you well', 'Events for seniors'] },
  },
];

/**
 * The family list is searched first, so a duplicate id in the senior list would never be found. An
 * unknown id gives undefined, which the route answers with not found.
 */
export const findBanner = (id: string) => [...familyBanners, ...seniorBanners].find((banner) => banner.id === id);

/*
 * Draws the header pictures of benefit pages from SVG shapes kept in the code and answers with
 * PNG. The handler splits the file name into a picture name and a scale, wraps the shapes of that
 * name in a complete drawing and has it converted at that scale.
 */
import { Hono } from 'hono';
import { answerPng } from '../png';

/** The header pictures of some wallets' pages, 375 wide and 128 high, with room for a dark title on the left. */
const banners: Readonly<Record<string, string>> = {
  twrx_bct_image: `
    <rect width="375" height="128" fill="#EEF3E4"/><path d="M150 128c40-50 100-66 225-60v60z" fill="#D3E0B8"/>
    <g transform="translate(126 41) scale(.62)"><path d="M246 108l36-62 36 62z" fill="#5E7A35"/><path d="M282 46l10 62h-20z" fill="#33471B"/>
    <path d="M342 108V34" stroke="#8A5A34" stroke-width="4"/><path d="M344 34h26l-7 9 7 9h-26z" fill="#D8405F"/></g>`,
  'mvz-hero-image': `
    <rect width="375" height="128" fill="#EFEAFB"/><path d="M150 128c40-50 100-66 225-60v60z" fill="#D8CDF5"/>
    <path d="M250 64c20-8 38-6 52 4 14-10 32-12 52-4v42c-20-8-38-6-52 4-14-10-32-12-52-4z" fill="#fff"/>
    <path d="M302 68v42M262 76c10-3 20-2 28 2M262 90c10-3 20-2 28 2M314 78c8-4 18-5 28-2M314 92c8-4 18-5 28-2" stroke="#7A4FA3" stroke-width="3"/>
    <path d="m302 20 34 13-34 13-34-13z" fill="#4B2E83"/><path d="M336 33v17" stroke="#FEAB10" stroke-width="3"/>`,
  qhc_image: `
    <rect width="375" height="128" fill="#E3F4F6"/><path d="M150 128c40-50 100-66 225-60v60z" fill="#BDE3E8"/>
    <g transform="translate(106 24) scale(.7)"><path d="M304 112c-46-26-54-50-42-66 12-14 34-12 42 6 8-18 30-20 42-6 12 16 4 40-42 66z" fill="#C0395B"/>
    <path d="M298 56h12v14h14v12h-14v14h-12V82h-14V70h14z" fill="#fff"/></g>`,
};

/** Serves the asset host's pictures of benefits, each in three sizes: "name.png", "name@2x.png", "name@3x.png". */
export const bannerPicturesRouter = () =>
  new Hono().get('/benefits/:file{[\\w-]+(@[23]x)?\\.png}', (context) => {
    const [, name = '', size = '1'] = /^([\w-]+)(?:@(\d)x)?\.png$/.exec(context.req.param('file')) ?? [];
    // Looks at own properties only. Otherwise "constructor.png" would find what every object
    // inherits, instead of ending in a 404.
    const shapes = Object.hasOwn(banners, name) && banners[name];
    if (!shapes) return context.notFound();
    // The shapes are drawn for these 375 by 128 units. With `fill="none"` on the root, paths that
    // have only a stroke stay lines.
    const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="375" height="128" fill="none">${shapes}</svg>`;
    return answerPng(context, drawing, Number(size));
  });

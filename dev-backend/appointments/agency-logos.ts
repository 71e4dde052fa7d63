/*
 * Draws the agencies' logos as SVG text, from a background colour and one white path for each
 * agency.
 */
import { AppointmentAgency } from '../../contracts/appointment/appointment-enumerations';

/**
 * The `Record` type makes the compiler demand an entry for each agency. Paths use the coordinates
 * of the 64 by 64 view box.
 */
const signs: Record<AppointmentAgency, { colour: string; sign: string }> = {
  [AppointmentAgency.JXQ]: { colour: '#097123', sign: 'M28 14h8v14h14v8H36v14h-8V36H14v-8h14z' },
  [AppointmentAgency.JVWX]: {
    colour: '#4B539F',
    sign: 'M32 12 52 24v4H12v-4zM16 32h6v14h-6zM29 32h6v14h-6zM42 32h6v14h-6zM12 48h40v4H12z',
  },
  [AppointmentAgency.WKZVC_BSG]: {
    colour: '#B34E00',
    sign: 'M12 26h6v12h-6zM20 20h6v24h-6zM26 29h12v6H26zM38 20h6v24h-6zM46 26h6v12h-6z',
  },
};

/** Draws an agency's logo as SVG. */
export function agencyLogo(file: string): string {
  // An unknown name gets the JXQ logo instead of an error. The result is SVG although the name
  // ends in ".png".
  const agency = Object.values(AppointmentAgency).find((it) => file === `${it}.png`) ?? AppointmentAgency.JXQ;
  const { colour, sign } = signs[agency];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="192" height="192" viewBox="0 0 64 64">
    <rect width="64" height="64" rx="12" fill="${colour}"/><path d="${sign}" fill="#fff"/></svg>`;
}

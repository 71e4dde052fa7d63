import { QELDomain } from '@/base/environment';
import { extractDomainFromHttpURL } from '@/base/url-utilities';

/** The texts that a header shows for a page: its title, or else its domain. Undefined if it has neither. */
export function pageTexts(title: string, url: string, displaySubtitle = false) {
  const domain = extractDomainFromHttpURL(url);
  if (!title || title.startsWith('http')) return domain ? { title: domain, subtitle: undefined } : undefined;
  // Titles of the product's own pages end with the name of the site, as in "Services | Portal".
  const bar = domain === extractDomainFromHttpURL(QELDomain) ? title.indexOf('|') : -1;
  return {
    title: bar < 0 ? title : title.slice(0, Math.max(0, bar - 1)),
    subtitle: displaySubtitle ? domain : undefined,
  };
}

import { QELDomain } from '@/base/environment';
import { extractDomainFromHttpURL } from '@/base/url-utilities';

/** What a host shows for a page: its title, or its domain while it has none. Nothing when there is neither. */
export function pageTexts(title: string, url: string, displaySubtitle = false) {
  const domain = extractDomainFromHttpURL(url);
  if (!title || title.startsWith('http')) return domain ? { title: domain, subtitle: undefined } : undefined;
  // The product's own pages add their site's name behind a bar.
  const bar = domain === extractDomainFromHttpURL(QELDomain) ? title.indexOf('|') : -1;
  return {
    title: bar < 0 ? title : title.slice(0, Math.max(0, bar - 1)),
    subtitle: displaySubtitle ? domain : undefined,
  };
}

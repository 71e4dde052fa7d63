import { IsSanitizedHtml, type IsStringOptions, type RuleOptions } from '../core';

/** A text that holds a tag is refused, not cleaned. */
export const IsPlainText = (constraints: IsStringOptions = {}, options?: RuleOptions) =>
  IsSanitizedHtml({ ...constraints, sanitizeHtmlOptions: { allowedTags: [], allowedAttributes: {} } }, options);

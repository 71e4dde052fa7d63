/*
 * Validates fields whose text is a JSON action. The text is parsed, and `payload.url` then decides
 * the path: an ordinary value must be a valid URL, while the in-app marker calls for `route` and
 * `type` instead. A missing value passes, so a field that must be present needs another rule for
 * that.
 */
import {
  isMissing,
  isString,
  isUrl,
  type RuleOptions,
  registerValidatorDecorator,
  type ValidationResult,
} from '../../core';
import { isNilOrEmpty } from '../authoring-rules';

/** Replaces the URL if the action opens a screen of the app. */
const IN_APP = 'appNavigation';

interface ReceivedAction {
  payload?: { url?: unknown } | null;
  route?: unknown;
  type?: unknown;
}

/**
 * Values that aren't strings, broken JSON and the JSON text "null" all give null, which leaves the
 * caller a single case to reject.
 */
function readAction(text: unknown): ReceivedAction | null {
  try {
    return typeof text === 'string' ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

async function isNavigationAction(value: unknown): Promise<ValidationResult> {
  if (isMissing(value)) return { pass: true };
  const action = readAction(value);
  if (action === null) return { pass: false };
  const { payload, route, type } = action;
  // A missing or null payload gives undefined here and ends in the message about the empty url,
  // not in an exception.
  const url = payload?.url;
  if (isMissing(url)) return { pass: false, message: 'url cannot be empty.' };
  if (url !== IN_APP) {
    return (await isUrl(url)).pass ? { pass: true } : { pass: false, message: 'url must be a valid url address.' };
  }
  if (isNilOrEmpty(route) || isNilOrEmpty(type)) {
    const message = 'NavigationRoute and NavigationType must not be empty for in-app navigation.';
    return { pass: false, message };
  }
  return isString(route, undefined, { maxLength: 42 });
}

/** For fields that contain a `NavigationAction` as a JSON string. */
export const IsNavigationAction = (options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'IsNavigationAction',
    defaultMessage: 'should be a valid NavigationAction',
    options,
    validateFn: isNavigationAction,
  });

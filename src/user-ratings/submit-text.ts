import { isHttpError } from '@/base/async-errors';

/**
 * Submits a text, and resolves to whether the service has accepted it. It refuses a text that looks like HTML because of
 * a "<", so a retry wouldn't help. Other failures go to the caller.
 */
export async function submitText(text: string, submit: () => Promise<unknown>): Promise<boolean> {
  try {
    await submit();
    return true;
  } catch (error) {
    if (isHttpError(error) && error.httpCode === 400 && text.includes('<')) return false;
    throw error;
  }
}

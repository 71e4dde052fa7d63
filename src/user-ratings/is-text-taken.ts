import { isHttpError } from '@/base/async-errors';

/** False if the service refuses the text because "<" makes it look like HTML. A retry wouldn't help. */
export async function isTextTaken(text: string, submit: () => Promise<unknown>): Promise<boolean> {
  try {
    await submit();
    return true;
  } catch (error) {
    if (isHttpError(error) && error.httpCode === 400 && text.includes('<')) return false;
    throw error;
  }
}

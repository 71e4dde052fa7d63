import { isHttpError } from '@/base/async-errors';

/** False when the service refuses the text because something in it reads as a tag. No retry would change that. */
export async function isTextTaken(text: string, submit: () => Promise<unknown>): Promise<boolean> {
  try {
    await submit();
    return true;
  } catch (error) {
    if (isHttpError(error) && error.httpCode === 400 && text.includes('<')) return false;
    throw error;
  }
}

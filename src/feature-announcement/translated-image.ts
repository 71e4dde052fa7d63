import type { ImageURISource } from 'react-native';
import { featureAnnouncementConfigUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { isRecord, ownMember } from '@/base/unknown-values';
import { DEFAULT_LANGUAGE_CODE } from '@/i18n/translate';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';

export interface TranslatedImage {
  baseWidth?: number;
  baseHeight?: number;
  /** One picture, or variants of it for several pixel densities. */
  uris: ImageURISource | ImageURISource[];
}

const numberOf = (value: unknown) => (typeof value === 'number' && value ? value : undefined);

/** Calculates the size of a variant from its scale, unless the variant has a size of its own. */
function completed(variant: ImageURISource, baseWidth?: number, baseHeight?: number): ImageURISource {
  const { scale } = variant;
  if (!scale || !baseWidth || !baseHeight) return variant;
  return { ...variant, width: variant.width || baseWidth * scale, height: variant.height || baseHeight * scale };
}

const isVariant = (value: unknown): value is ImageURISource => isRecord(value) && typeof value.uri === 'string';

/** Returns the picture for a key, in the user's language or else in English. Null if the document has neither. */
export async function translatedImage(imageKey: string, language?: string | null): Promise<TranslatedImage | null> {
  const code = language || DEFAULT_LANGUAGE_CODE;
  Logger.debug(`translatedImage language ${code}`);
  const config = await retrieveConfigInParallel(featureAnnouncementConfigUrl);
  Logger.debug(`translatedImage config ${JSON.stringify(config)}`);

  const entry = ownMember(ownMember(config, 'imageTranslations'), imageKey);
  const member = ownMember(entry, code) || ownMember(entry, DEFAULT_LANGUAGE_CODE);
  const uris = typeof member === 'string' ? { uri: member } : member;
  const baseWidth = numberOf(ownMember(entry, 'baseWidth'));
  const baseHeight = numberOf(ownMember(entry, 'baseHeight'));

  const variants = Array.isArray(uris) ? uris.filter(isVariant) : [];
  if (variants.length > 0) {
    return { baseWidth, baseHeight, uris: variants.map((variant) => completed(variant, baseWidth, baseHeight)) };
  }
  if (isVariant(uris)) return { baseWidth, baseHeight, uris };
  Logger.warn(`Missing image translation for key ${imageKey}`);
  return null;
}

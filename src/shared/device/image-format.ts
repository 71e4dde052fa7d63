export const AllowedFileFormat = { PDF: 'pdf' } as const;
export const AllowedImageFormat = { JPG: 'jpg', PNG: 'png' } as const;
export const listOfAllowedFormats: readonly string[] = [
  ...Object.values(AllowedFileFormat),
  ...Object.values(AllowedImageFormat),
];

export const fileNameOf = (uri: string): string => uri.replace(/[?#].*$/, '').replace(/^.*\//, '');

const extensionOf = (uri: string): string | null => /\.([^.]+)$/.exec(fileNameOf(uri))?.[1] ?? null;

/** What the leading bytes of a file look like in Base64. */
const SIGNATURES = [
  ['/9j/', 'image/jpeg'],
  ['iVBORw0K', 'image/png'],
  ['JVBERi', 'application/pdf'],
] as const;

const detectMediaType = (base64?: string): string | undefined =>
  SIGNATURES.find(([start]) => base64?.startsWith(start))?.[1];

/** `mediaType` is undefined when the picker gives none at all, and null when it doesn't know: then the content decides. */
export function decideExtension(uri: string, base64?: string, mediaType?: string | null): string | null {
  if (mediaType === undefined) return extensionOf(uri);
  switch (mediaType ?? detectMediaType(base64)) {
    case 'application/pdf':
      return AllowedFileFormat.PDF;
    case 'image/jpeg':
    case 'image/jpg':
      return AllowedImageFormat.JPG;
    case 'image/png':
      return AllowedImageFormat.PNG;
    default:
      return null;
  }
}

export function appendExtension(name: string, extension?: string | null): string {
  if (!extension) return name;
  const point = name.lastIndexOf('.');
  if (point >= 0 && extension === AllowedImageFormat.JPG) return `${name.slice(0, point)}.jpg`;
  const isComplete = point >= 0 && listOfAllowedFormats.includes(name.slice(point + 1));
  return isComplete ? name : `${name}.${extension}`;
}

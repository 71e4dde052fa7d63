export const AllowedFileFormat = { PDF: 'pdf' } as const;
export const AllowedImageFormat = { JPG: 'jpg', PNG: 'png' } as const;
export const listOfAllowedFormats: readonly string[] = [
  ...Object.values(AllowedFileFormat),
  ...Object.values(AllowedImageFormat),
];

export const fileNameOf = (uri: string): string => uri.replace(/[?#].*$/, '').replace(/^.*\//, '');

const extensionOf = (uri: string): string | null => /\.([^.]+)$/.exec(fileNameOf(uri))?.[1] ?? null;

/** The first bytes of each file type, in Base64. */
const SIGNATURES = [
  ['/9j/', 'image/jpeg'],
  ['iVBORw0K', 'image/png'],
  ['JVBERi', 'application/pdf'],
] as const;

const detectMediaType = (base64?: string): string | undefined =>
  SIGNATURES.find(([start]) => base64?.startsWith(start))?.[1];

/** If `mime` is null, the picker doesn't know it, and the content decides. If undefined, the file name does. */
export function decideExtension(uri: string, base64?: string, mime?: string | null): string | null {
  if (mime === undefined) return extensionOf(uri);
  switch (mime ?? detectMediaType(base64)) {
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

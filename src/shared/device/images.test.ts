import { expect, it } from 'vitest';
import { scaledSize } from './image-compressor';
import { appendExtension, decideExtension } from './image-format';

it.each([
  ['IMG_1.HEIC', 'jpg', 'IMG_1.jpg'],
  ['photo', 'jpg', 'photo.jpg'],
  ['photo.png', 'png', 'photo.png'],
  ['photo.PNG', 'png', 'photo.PNG.png'],
  ['scan.pdf', 'png', 'scan.pdf'],
  ['a.b.tmp', 'png', 'a.b.tmp.png'],
  ['photo', null, 'photo'],
])('converts the file name %s with the extension %s to %s', (name, extension, expected) => {
  expect(appendExtension(name, extension)).toBe(expected);
});

it.each([
  [undefined, undefined, 'HEIC'],
  [undefined, 'image/heic', null],
  [undefined, 'image/jpg', 'jpg'],
  [btoa('\xff\xd8\xff\xe0'), null, 'jpg'],
  [btoa('\x89PNG\r\n\x1a\n'), null, 'png'],
  [btoa('%PDF-1.7'), null, 'pdf'],
  [btoa('GIF89a'), null, null],
  [undefined, null, null],
])('detects from the content %s and the type %s the extension %s', (base64, type, expected) => {
  expect(decideExtension('file:///a.b/photo.HEIC', base64, type)).toBe(expected);
});

it.each([
  [500, 3000, 800, 4800],
  [3000, 500, 4800, 800],
  [1000, 3000, 640, 1920],
  [1000, 1500, 1000, 1500],
])('scales %i x %i to %i x %i', (width, height, newWidth, newHeight) => {
  expect(scaledSize({ width, height }, 800, 1920)).toEqual({ width: newWidth, height: newHeight });
});

import { useState } from 'react';
import { attempt } from '@/base/attempt';
import { isRecord, reasonOf } from '@/base/unknown-values';
import { Button, Scrollview, Text } from '@/design-system';
import { QrScannerModule } from '@/platform/qr-reader';
import { imageCompressor } from '@/shared/device/image-compressor';
import { imagePicker } from '@/shared/device/image-picker';

type Picture = NonNullable<Awaited<ReturnType<typeof imagePicker.pickImage>>>;

const pickDirectly = async () => (await imagePicker.pickFromGallery())?.[0];

const asItIs = async ({ uri }: Picture) => uri;
const scaled = (picture: Picture) => imageCompressor.scaleImage(picture, 800, 1920);

const ways = [
  { title: 'Image from device', pick: () => imagePicker.pickImage(), prepare: asItIs },
  { title: 'Image (Compress) from device', pick: () => imagePicker.pickImage(), prepare: scaled },
  { title: 'Direct gallery select', pick: pickDirectly, prepare: scaled },
];

/** Returns the texts of the QR codes in a picture, or the reason why the picture couldn't be read. */
async function readCodes(address: string): Promise<string> {
  try {
    const texts = await QrScannerModule.scanImage(address);
    return texts.map((text, index) => `QR ${index + 1}: ${text}`).join('\n\n');
  } catch (error) {
    // `JSON.stringify` leaves out the message of an error.
    const failure = { message: reasonOf(error), ...(isRecord(error) && error) };
    return `qr scanner error: ${JSON.stringify(failure, null, 2)}`;
  }
}

/** Reads the QR codes in a picture. Each button picks or scales the picture in another way. */
export function QrGalleryPage() {
  const [imageTitle, setImageTitle] = useState('');
  const [result, setResult] = useState('');

  const scan = async ({ pick, prepare }: (typeof ways)[number]) => {
    setImageTitle('');
    setResult('');
    const picture = await pick();
    if (!picture) return;
    setImageTitle(picture.name);
    setResult('...scanning');
    setResult(await readCodes(await prepare(picture)));
  };

  return (
    <Scrollview contentContainerStyle={{ gap: 16 }}>
      {ways.map((way) => (
        <Button key={way.title} title={way.title} onPress={() => attempt(way.title, () => scan(way))} />
      ))}
      <Text.Body>Image Title: {imageTitle}</Text.Body>
      <Text.Body selectable>{result}</Text.Body>
    </Scrollview>
  );
}

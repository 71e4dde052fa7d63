/*
 * Lets a tester enter a payment code and see what the decoder makes of it. The typed text and the
 * decoded result are separate states, and only the button carries the one over into the other. The
 * result is then shown as the merchant's name, the payment services and the complete JSON. An
 * account "26" whose element "00" is "es.payfast" appears among the services as
 * {"26":"es.payfast"}.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, Scrollview, Text, TextField, Theme } from '@/design-system';
import { CopyableText, useCopying } from '../copyable-text';
import { decode, type QrElements } from './decode';
import { SAMPLE_PAYLOAD } from './sample-payload';

/**
 * Element "59" is absent if reading stopped before it. Both that and nested data give an empty
 * text, which makes the section disappear.
 */
const renderMerchantName = (result: QrElements) => {
  const data = result['59']?.data;
  return typeof data === 'string' ? data : '';
};

/** The payment services that the merchant accepts, by the ids of the merchant's accounts. */
const renderPaymentMode = (result: QrElements) =>
  Object.values(result)
    .filter(({ name }) => name === 'Merchant Account Information')
    .map(({ id, data }) => ({ [id]: typeof data === 'string' ? undefined : data['00']?.data }));

/** Shows the contents of a merchant's payment code. */
export function QzqrParserPage() {
  // Starts with the sample, so the button works before anything is typed.
  const [qzqrCode, setQzqrCode] = useState(SAMPLE_PAYLOAD);
  // Undefined until the first press, which keeps all result sections hidden.
  const [result, setResult] = useState<QrElements>();
  const { copyToClipboard, snackbar } = useCopying();
  // While the tester goes on typing, the sections still show the code of the last press. A wrong
  // checksum appears only in the log, not on the page.
  const handleParseQzqr = () => setResult(decode(qzqrCode));
  return (
    <View style={styles.page}>
      <Scrollview theme={Theme.THEME_1} keyboardShouldPersistTaps="handled">
        <TextField theme={Theme.THEME_1} label="QZQR Decode Code: " defaultValue={qzqrCode} updateValue={setQzqrCode} />
        <Button
          theme={Theme.THEME_1}
          title="Parse QZQR Code"
          testID="parse-qzqr-code-btn"
          debounceInterval={0}
          onPress={handleParseQzqr}
        />
        {result && (
          <>
            <Section title="QZQR Merchant Name: " text={renderMerchantName(result)} />
            <Section
              title="QZQR Payment Mode Info: "
              text={JSON.stringify(renderPaymentMode(result))}
              onCopy={copyToClipboard}
            />
            <Section title="QZQR Parsed JSON: " text={JSON.stringify(result)} onCopy={copyToClipboard} />
          </>
        )}
      </Scrollview>
      {snackbar}
    </View>
  );
}

interface SectionProps {
  title: string;
  text: string;
  /** Called on a long press. */
  onCopy?: (text: string) => void;
}

function Section({ title, text, onCopy }: SectionProps) {
  // Hides the title together with the empty text. The JSON sections still appear when nothing was
  // decoded, because "[]" and "{}" aren't empty texts.
  if (!text) return null;
  return (
    <View style={styles.section}>
      <Text.H3 theme={Theme.THEME_1} accessibilityRole="header">
        {title}
      </Text.H3>
      {onCopy ? <CopyableText text={text} onCopy={onCopy} /> : <Text.Body theme={Theme.THEME_1}>{text}</Text.Body>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  section: { marginTop: 24 },
});

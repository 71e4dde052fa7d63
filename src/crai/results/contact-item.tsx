import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icons, pressLinkByEnter, Text, type Theme } from '@/design-system';
import { openUrl } from '@/shared/device/links';

/** The URL scheme of each kind of contact. */
export const ContactType = { CALL: 'tel:', EMAIL: 'mailto:' } as const;
export type ContactType = (typeof ContactType)[keyof typeof ContactType];

interface ContactItemProps {
  theme?: Theme;
  information: readonly string[];
  type: ContactType;
  /** The subject of a new e-mail. */
  subjectText?: string;
  phoneIcon?: ImageSourcePropType;
  emailIcon?: ImageSourcePropType;
}

/** Telephone numbers or e-mail addresses. A tap opens the dialler or the mail app. */
export function ContactItem({ theme, information, type, subjectText = '', ...icons }: ContactItemProps) {
  const { phoneIcon = Icons.Card.Active.PhoneIcon, emailIcon = Icons.Card.Active.MailIcon } = icons;
  const isEmail = type === ContactType.EMAIL;
  const ending = isEmail ? `?subject=${encodeURIComponent(subjectText)}` : '';
  return (
    <View style={styles.row}>
      <Image source={isEmail ? emailIcon : phoneIcon} accessible={false} style={styles.icon} />
      <View style={styles.lines}>
        {information.map((text) => {
          const contact = text.toLowerCase();
          return (
            <TouchableOpacity
              key={text}
              accessibilityRole="link"
              onPress={() => void openUrl(type + contact + ending)}
              {...pressLinkByEnter}
              style={styles.line}
            >
              <Text.Hyperlink theme={theme} selectable>
                {contact}
              </Text.Hyperlink>
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 16, height: 16, marginRight: 8 },
  lines: { flex: 1, alignItems: 'flex-start' },
  // Lets long addresses wrap.
  line: { maxWidth: '100%' },
});

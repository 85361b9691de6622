import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { T } from '#/components/basic';
import type { TProps } from '#/components/text';
import { useTranslation } from '#/i18n/use-translation';
import { isRTL, textStart } from '#/platform/direction';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';
import { useSpeaker } from './talk';

/** Own messages stand on the right, and those of the other party on the left, in both languages. */
export const onSide = (isRightMessage: boolean) => (isRightMessage === isRTL() ? styles.start : styles.end);

/** What someone has sent: white on the user's own colour, dark on grey for the other party. */
export const ChatBubble = ({
  isRightMessage,
  children,
}: {
  isRightMessage: boolean;
  children: ReactNode;
}) => <View style={[styles.bubble, isRightMessage && styles.own]}>{children}</View>;

/** Texts whose first letter is an Arabic or a Hebrew one are read from the right. */
const readFromRight = /^\P{L}*[\u0590-\u08FF\uFB1D-\uFEFC]/u;
/** People write in their own language, and each text begins on that language's side, whatever the app's language is. */
const alignment = (text: string) => {
  const isAppsDirection = readFromRight.test(text) === isRTL();
  return isAppsDirection ? textStart : textStart.textAlign === 'left' ? styles.right : styles.left;
};

export function BubbleText({ isRightMessage, textStyle, ...rest }: TProps & { isRightMessage: boolean }) {
  const t = useTranslation(rest.intlType);
  const named = useSpeaker(isRightMessage);
  const text = rest.isPlain ? String(rest.title) : t(rest.title ?? undefined);
  return (
    <T
      {...rest}
      aria-label={isRightMessage ? undefined : named(text)}
      color={isRightMessage ? Colors.white : Colors.textColor}
      textStyle={[Typography.style.subTextU(), rest.isPlain && alignment(text), textStyle]}
    />
  );
}

const styles = StyleSheet.create({
  // Very long words break.
  bubble: {
    maxWidth: '100%',
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 16,
    backgroundColor: Colors.lightGrey,
  },
  start: { alignSelf: 'flex-start', alignItems: 'flex-start' },
  end: { alignSelf: 'flex-end', alignItems: 'flex-end' },
  left: { textAlign: 'left' },
  right: { textAlign: 'right' },
  own: { backgroundColor: Colors.primaryColor },
});

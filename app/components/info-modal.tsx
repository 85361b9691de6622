import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { infoRouteSelector } from '#/core/session/root-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Typography } from '#/theme/typography';
import { BottomSheet } from './bottom-sheet';
import { infoTexts, type InfoRow } from './info-texts';
import { T } from './text';

interface InfoModalProps {
  visible: boolean;
  visibleFun: () => void;
}

const infoRouteOf = infoRouteSelector();

/** The app's help sheet. Any screen opens it with the key of a text. */
export function InfoModal({ visible, visibleFun }: InfoModalProps) {
  const key = useSelector(infoRouteOf);
  // The key can be a name that the server gave, for which there is no text.
  const info = key !== null && Object.hasOwn(infoTexts, key) ? infoTexts[key] : undefined;
  const ns = info?.ns ?? 'infoModal';
  const t = useTranslation(ns);
  return (
    <BottomSheet
      visible={visible}
      visibleFun={visibleFun}
      propagateSwipe
      aria-label={info && t(info.title)}
      modalStyle={styles.sheet}
    >
      {info && (
        <ScrollView contentContainerStyle={styles.content}>
          <T
            role="heading"
            title={info.title}
            intlType={ns}
            textStyle={[Typography.style.header1(), styles.title]}
          />
          {info.rows.map((row) => (
            <Row key={row.text} {...row} ns={ns} />
          ))}
        </ScrollView>
      )}
    </BottomSheet>
  );
}

function Row({ text, look, ns }: InfoRow & { ns: string }) {
  if (look === 'heading') {
    return <T role="heading" title={text} intlType={ns} textStyle={Typography.style.standardBold()} />;
  }
  if (look === 'paragraph') return <T title={text} intlType={ns} size={16} textStyle={styles.text} />;
  return (
    <View style={styles.bullet}>
      <T title="•" isPlain size={16} textStyle={styles.text} />
      <T title={text} intlType={ns} size={16} textStyle={[styles.text, styles.bulletText]} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: '60%' },
  content: { gap: 12, paddingBottom: 24 },
  title: { marginBottom: 8, textAlign: 'center', textTransform: 'capitalize' },
  text: { lineHeight: 24 },
  bullet: { flexDirection: 'row', gap: 10 },
  bulletText: { flexShrink: 1 },
});

import { Pressable, StyleSheet } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useVoiceRecognition } from '#/device/use-voice-recognition';
import { useLanguage, useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { VoiceSearchModal } from './voice-search-modal';

/** The microphone at the end of a search field, and the sheet that shows while it listens. */
export function VoiceButton({ onText }: { onText: (text: string) => void }) {
  const t = useTranslation();
  const { micOn, onRecordVoice, stopVoiceListening } = useVoiceRecognition(onText, useLanguage());
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('search_by_voice')}
        style={styles.button}
        onPress={onRecordVoice}
      >
        <SimpleLineIcons name="microphone" size={23} color={Colors.textColor} />
      </Pressable>
      <VoiceSearchModal visible={micOn} visibleFun={stopVoiceListening} />
    </>
  );
}

const styles = StyleSheet.create({
  // Aligns the microphone with the end of the line under the field.
  button: { width: 44, height: 44, alignItems: 'flex-end', justifyContent: 'center' },
});

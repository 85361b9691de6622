import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Input, T } from '#/components/basic';
import { Colors } from '#/theme/colors';
import { Typography } from '#/theme/typography';

/** Where the user writes to the support staff. */
export function ReplyBar({ onSend }: { onSend: (text: string) => void }) {
  const [text, setText] = useState('');
  const send = () => {
    if (!text) return;
    onSend(text);
    setText('');
  };
  return (
    <View style={styles.bar}>
      <Input
        placeholder="contact_us_input_placeholder"
        value={text}
        returnKeyType="send"
        submitBehavior="submit"
        containerStyle={styles.field}
        inputContainerStyle={styles.line}
        onChangeText={setText}
        onSubmitEditing={send}
      />
      <Pressable role="button" style={styles.send} onPress={send}>
        <T title="send" color={Colors.primaryColor} textStyle={Typography.style.standardBold()} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: 20,
    borderTopWidth: 1,
    borderColor: Colors.borderListColor,
  },
  field: { flex: 1 },
  // The bar is the field's frame.
  line: { borderBottomWidth: 0, marginBottom: 0 },
  send: { justifyContent: 'center', minHeight: 52, paddingHorizontal: 20 },
});

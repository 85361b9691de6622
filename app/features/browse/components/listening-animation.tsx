import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';

const size = 100;

/** A microphone that sends out waves. */
export function ListeningAnimation() {
  const [wave] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const waves = Animated.loop(
      Animated.timing(wave, {
        toValue: 1,
        duration: 1600,
        easing: Easing.out(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      }),
    );
    waves.start();
    return () => waves.stop();
  }, [wave]);
  const opacity = wave.interpolate({ inputRange: [0, 1], outputRange: [0.35, 0] });
  const scale = wave.interpolate({ inputRange: [0, 1], outputRange: [0.55, 1] });
  return (
    <View aria-hidden style={styles.box}>
      <Animated.View style={[styles.wave, { opacity, transform: [{ scale }] }]} />
      <View style={styles.disc}>
        <SimpleLineIcons name="microphone" size={28} color={Colors.white} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { ...Mixins.columnCenter, width: size, height: size },
  wave: { ...Mixins.circle(size, Colors.primaryColor), position: 'absolute' },
  disc: Mixins.circle(size * 0.6, Colors.primaryColor),
});

import { StyleSheet } from 'react-native';
import { Image } from '#/components/basic';
import { phoneWidth } from '#/platform/window-size';
import { Images } from '#/theme/images';

const width = phoneWidth * 0.55;

export const Logo = () => <Image source={Images.VarkoLogoPreference} alt="Varko" style={styles.logo} />;

const styles = StyleSheet.create({ logo: { width, height: width / 3.94, resizeMode: 'contain' } });

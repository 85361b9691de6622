import { Text } from 'react-native';
import { Config } from '#/core/base/config';
import { API_URL } from '#/core/base/settings';

export default function App() {
  return (
    <Text>
      {API_URL} {Config.MAX_PRICE}
    </Text>
  );
}

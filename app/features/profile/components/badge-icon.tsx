import type { ComponentProps } from 'react';
import { View, type ColorValue } from 'react-native';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import { isRTL } from '#/platform/direction';
import { Colors } from '#/theme/colors';

const drawings: Partial<Record<string, ComponentProps<typeof FontAwesome5>['name']>> = {
  member_since: 'calendar-alt',
  verified_seller: 'user-check',
  fast_responder: 'bolt',
  reliable: 'handshake',
  quick_shipper: 'shipping-fast',
  social_verified: 'share-alt',
};

/** The drawing of a kind of badge; nothing for a kind that the app doesn't know. */
export function badgeIconRenderer(type: string, color: ColorValue = Colors.textColor, size = 26) {
  const name = drawings[type];
  if (!name) return null;
  // The truck drives in the direction in which the user reads.
  const isTurned = type === 'quick_shipper' && isRTL();
  return (
    <View aria-hidden style={{ width: size * 1.4, alignItems: 'center' }}>
      <FontAwesome5
        solid
        name={name}
        size={size}
        color={color as string}
        style={isTurned && { transform: [{ scaleX: -1 }] }}
      />
    </View>
  );
}

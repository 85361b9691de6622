import { Pressable, StyleSheet, View } from 'react-native';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useSelector } from 'react-redux';
import { Avatar } from '#/components/avatar';
import { Image, T } from '#/components/basic';
import { PressReach } from '#/components/press-reach';
import { openMenuRoute, useKnownRoutes } from '#/core/navigation/use-menu';
import { selectUserProfile } from '#/core/session/root-selectors';
import { useTranslation } from '#/i18n/use-translation';
import { Colors } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { moderateScale } from '#/theme/scale';
import { Typography } from '#/theme/typography';

const userProfileOf = selectUserProfile();
const avatarSize = 130;

interface MyAccountImageSectionProps {
  /** Shows that the picture can be changed, and nothing but the picture. */
  editMode?: boolean;
  onAvatarPress?: () => void;
}

/** The signed-in user's cover, picture and names. */
export function MyAccountImageSection({ editMode = false, onAvatarPress }: MyAccountImageSectionProps) {
  const t = useTranslation();
  const profile = useSelector(userProfileOf);
  const canEdit = useKnownRoutes()('EditProfileScreen');
  const { coverImage, profileImage, displayName, firstName, lastName } = profile ?? {};
  const fullName = [firstName, lastName].filter(Boolean).join(' ');
  return (
    <View style={styles.section}>
      <View style={styles.cover}>
        {coverImage && <Image source={coverImage} style={StyleSheet.absoluteFill} />}
      </View>
      <Pressable
        role={onAvatarPress && 'button'}
        aria-label={onAvatarPress && t('edit')}
        accessible={Boolean(onAvatarPress)}
        tabIndex={onAvatarPress ? 0 : -1}
        disabled={!onAvatarPress}
        style={styles.avatar}
        onPress={onAvatarPress}
      >
        <Avatar picture={profileImage} name={displayName} size={avatarSize} />
        {editMode && (
          <View style={styles.camera}>
            <Ionicons name="camera" size={20} color={Colors.white} />
          </View>
        )}
      </Pressable>
      {!editMode && (
        <>
          {fullName ? (
            <T
              isPlain
              role="heading"
              title={fullName}
              textStyle={[Typography.style.header1(), styles.name]}
            />
          ) : null}
          {displayName && (
            <T isPlain title={`@${displayName}`} color={Colors.iconGrey} textStyle={styles.name} />
          )}
          {canEdit && (
            <Pressable role="link" style={styles.edit} onPress={() => openMenuRoute('EditProfileScreen')}>
              <View aria-hidden>
                <Ionicons aria-hidden name="pencil" size={14} color={Colors.primaryColor} />
              </View>
              <T title="edit" color={Colors.primaryColor} />
              <PressReach by={14} />
            </Pressable>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center', gap: 6, paddingBottom: 20 },
  cover: {
    alignSelf: 'stretch',
    height: moderateScale(120),
    marginBottom: -avatarSize / 2 - 6,
    backgroundColor: Colors.primaryColor,
  },
  // A rim sets the picture off from the cover.
  avatar: { padding: 4, borderRadius: avatarSize, backgroundColor: Colors.background },
  camera: {
    ...Mixins.circle(36, Colors.primaryColor),
    position: 'absolute',
    bottom: 4,
    end: 4,
    borderWidth: 2,
    borderColor: Colors.background,
  },
  // Long names break.
  name: { maxWidth: '100%', paddingHorizontal: 24, textAlign: 'center' },
  edit: { ...Mixins.rowCenter, gap: 6, marginTop: 6 },
});

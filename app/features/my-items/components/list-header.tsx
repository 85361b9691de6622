import { Pressable, StyleSheet, View } from 'react-native';
import { ProductImageOptimized, Spinner, T, VarkooDivider } from '#/components/basic';
import { itemsOf } from '#/core/base/items-of';
import { useLocalDate } from '#/core/local-date';
import { navigate } from '#/core/navigation/navigation-service';
import type { SellerItemRecord } from '#/core/records';
import { Colors, quietTextColor } from '#/theme/colors';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';

interface ListHeaderProps {
  drafts: readonly SellerItemRecord[];
  isLoading: boolean;
  /** Asks for the drafts again, where they didn't come. */
  onRetry?: () => void;
  selectingDraft: (draft: SellerItemRecord) => void;
}

/** How many drafts stand above the listings. */
const shownDrafts = 3;

/** The latest drafts, above the listings. */
export function ListHeader({ drafts, isLoading, onRetry, selectingDraft }: ListHeaderProps) {
  const hasDrafts = drafts.length > 0;
  return (
    <View>
      <View style={styles.head}>
        <T role="heading" title="drafts" intlType="myitems" textStyle={Typography.style.header3()} />
        {hasDrafts && (
          <Pressable role="link" style={styles.link} onPress={() => navigate('DraftList')}>
            <T title="view_all" color={Colors.primaryColor} />
          </Pressable>
        )}
      </View>
      {hasDrafts ? (
        <View style={[styles.drafts, drafts.length > 1 && styles.spread]}>
          {drafts.slice(0, shownDrafts).map((draft) => (
            <DraftSmallCard key={draft.id} draft={draft} selectingDraft={selectingDraft} />
          ))}
        </View>
      ) : (
        <View style={styles.none}>
          {isLoading && <Spinner />}
          {!isLoading && onRetry && (
            <Pressable role="button" style={styles.link} onPress={onRetry}>
              <T title="try_again" color={Colors.primaryColor} textStyle={styles.retry} />
            </Pressable>
          )}
          {!isLoading && !onRetry && (
            <T title="empty_drafts" intlType="myitems" color={quietTextColor} textStyle={styles.centred} />
          )}
        </View>
      )}
      <VarkooDivider noMargin marginStyle={styles.end} />
    </View>
  );
}

interface DraftSmallCardProps {
  draft: SellerItemRecord;
  selectingDraft: (draft: SellerItemRecord) => void;
}

function DraftSmallCard({ draft, selectingDraft }: DraftSmallCardProps) {
  const changed = useLocalDate()(draft.modifiedOn).format('numeric-uk');
  const [picture] = itemsOf(draft.images);
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
      onPress={() => selectingDraft(draft)}
    >
      <ProductImageOptimized key={picture} url={picture} isThumb useFallback style={styles.picture} />
      <View style={styles.texts}>
        <T
          title="draft_dynamic"
          value={draft.draftCode}
          size={12}
          numberOfLines={1}
          textStyle={styles.centred}
        />
        <T isDate title={changed} size={12} color={quietTextColor} textStyle={styles.centred} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: { ...Mixins.rowBetween, minHeight: 44, paddingHorizontal: 16 },
  link: { justifyContent: 'center', minHeight: 44 },
  drafts: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  spread: { justifyContent: 'space-evenly' },
  none: { ...Mixins.columnCenter, height: 60, paddingHorizontal: 16 },
  centred: { textAlign: 'center' },
  retry: { textTransform: 'capitalize' },
  end: { marginTop: 12 },
  card: {
    flexShrink: 1,
    width: 118,
    height: 200,
    borderRadius: 8,
    backgroundColor: Colors.background,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.7 },
  picture: {
    width: '100%',
    height: '75%',
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    backgroundColor: Colors.lightGrey,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 2, paddingHorizontal: 4 },
});

import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { T } from '#/components/basic';
import { InfoButton } from '#/components/info-button';
import { RootScreenActions } from '#/core/session/root-slice';
import { useTranslation } from '#/i18n/use-translation';
import { Mixins } from '#/theme/mixins';
import { Typography } from '#/theme/typography';
import { RoundCheckBox } from './round-check-box';

interface SellCheckBoxesItemProps {
  /** A key of the namespace "sell". */
  checkboxTitle: string;
  checkState: boolean;
  checkFun: () => void;
  /** Stands below the row while it is ticked. */
  customComponent?: ReactNode;
  /** The help text that the title opens. */
  modalInfo: string;
}

/** A term that the seller agrees to or not. */
export function SellCheckBoxesItem({
  checkboxTitle,
  checkState,
  checkFun,
  customComponent,
  modalInfo,
}: SellCheckBoxesItemProps) {
  const dispatch = useDispatch();
  const t = useTranslation('sell');
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.heading}>
          <Pressable
            accessible={false}
            tabIndex={-1}
            style={styles.title}
            onPress={() => dispatch(RootScreenActions.infoModalOpen(modalInfo))}
          >
            <T title={checkboxTitle} intlType="sell" textStyle={Typography.style.standardU()} />
          </Pressable>
          <InfoButton info={modalInfo} />
        </View>
        <RoundCheckBox label={t(checkboxTitle)} checked={checkState} onPress={checkFun} />
      </View>
      {checkState && customComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Mixins.rowBetween, gap: 12, minHeight: 52 },
  heading: { ...Mixins.rowStart, flexShrink: 1, gap: 8 },
  title: { flexShrink: 1, justifyContent: 'center', minHeight: 44 },
});

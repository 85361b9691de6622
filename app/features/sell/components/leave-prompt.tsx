import { useLayoutEffect, useState } from 'react';
import { useNavigation } from '@react-navigation/native';
import { NavHeaderRight } from '#/components/basic';
import { VarkoAlert } from '#/components/composite';
import { adjustEvent } from '#/core/base/constants';
import { navigateToPreviousStack } from '#/core/navigation/navigation-service';
import { useAdjust } from '#/device/hooks';

interface LeavePromptProps {
  /** The step saves a draft already. */
  isSaving: boolean;
  /** "yes": hands on what the step shows and starts the save, which closes the flow. */
  save: () => void;
  /** "no": runs once the flow is closed. */
  onDropped?: () => void;
}

/** Puts a cross into the step's header. It asks whether the seller wants to go on later, and closes the flow. */
export function LeavePrompt({ isSaving, save, onDropped }: LeavePromptProps) {
  const navigation = useNavigation();
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => setIsOpen((open) => !open);
  useLayoutEffect(() => {
    const headerRight = () => <NavHeaderRight icon="close" size={30} onPress={toggle} />;
    navigation.setOptions({ headerRight });
  }, [navigation]);
  return (
    <VarkoAlert
      message="leave_sell_form"
      intlType="sell"
      visible={isOpen}
      visibleFun={() => setIsOpen(false)}
      onNoPress={() => {
        navigateToPreviousStack();
        onDropped?.();
      }}
      onYesPress={() => {
        if (isSaving) return;
        useAdjust.trackEvent(adjustEvent.sell_save_as_draft);
        save();
      }}
    />
  );
}

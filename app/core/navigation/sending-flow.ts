import { StackActions } from '@react-navigation/native';
import { navigateToPreviousStack, navigationRef } from './navigation-service';

/** A flow of several steps, which has a stack of its own. */
export interface Flow {
  key: string | undefined;
  /** Whether the user looks at one of its steps. */
  isInFront: () => boolean;
  /** Whether it is open, in front or under another page. */
  isOpen: () => boolean;
  /** Closes it once everything has arrived, also where it lies under another page by now. */
  close: () => void;
}

/** The flow in front, which has just sent something. Its user can leave it meanwhile, by a notification for one. */
export function sendingFlow(): Flow {
  const root = () => (navigationRef.isReady() ? navigationRef.getRootState() : undefined);
  const front = () => {
    const state = root();
    return state?.routes[state.index].key;
  };
  const flow: Flow = {
    key: front(),
    isInFront: () => flow.key !== undefined && front() === flow.key,
    isOpen: () => root()?.routes.some(({ key }) => key === flow.key) ?? false,
    close() {
      if (flow.isInFront()) navigateToPreviousStack();
      else if (flow.isOpen()) {
        navigationRef.dispatch({ ...StackActions.pop(), source: flow.key, target: root()?.key });
      }
    },
  };
  return flow;
}

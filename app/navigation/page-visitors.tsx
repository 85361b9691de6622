import { useEffect, type ReactElement } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { Loader } from '#/components/basic';
import { MissingProfile, useMissingProfile } from '#/components/missing-profile';
import { PageFrame } from '#/components/page-frame';
import { screenLayout } from '#/components/stack-options';
import { storageRead } from '#/core/base/storage';
import { navigateBack } from '#/core/navigation/navigation-service';
import { useMembersOnly } from '#/core/navigation/use-members-only';
import { selectIsloading } from '#/core/session/root-selectors';

type Visitor =
  | 'everyone'
  /** Guests are led to the login, also when the session ends while the page is open. */
  | 'members'
  /** A stack that guests see too: it shows them the login, in the place of all its pages. */
  | 'membersAndLogin'
  /** Somebody who is signed in already is led back. */
  | 'guests';

/** It can depend on what the page was opened for. */
export type Visitors = Visitor | ((params: Record<string, unknown>) => Visitor);

function MembersOnly() {
  useMembersOnly();
  return null;
}

function GuestsOnly() {
  const navigation = useNavigation();
  useEffect(() => {
    // Only whoever arrives is asked: these pages are where a guest signs in, and they lead on by themselves.
    void storageRead('userId').then((userId) => {
      if (userId && navigation.isFocused()) navigateBack();
    });
  }, [navigation]);
  return null;
}

const isSessionLoading = selectIsloading();

interface MembersPageProps {
  isForMembers: boolean;
  hasHeader: boolean;
  children: ReactElement;
}

/** Members can do little on a page of theirs whose profile could not be loaded, so that is what the page says. */
function MembersPage({ isForMembers, hasHeader, children }: MembersPageProps) {
  const isMissing = useMissingProfile();
  const isLoading = useSelector(isSessionLoading);
  if (!isForMembers || !isMissing) return children;
  return (
    <PageFrame canGoBack title={hasHeader ? undefined : ''}>
      <MissingProfile />
      <Loader isVisible={isLoading} />
    </PageFrame>
  );
}

interface PageForProps {
  route: { params?: object };
  options: { headerShown?: boolean };
  children: ReactElement;
}

/** The layout of a page that only these people may see. */
export const pageFor = (who: Visitors) =>
  function PageFor({ route, options, children }: PageForProps) {
    const visitor = typeof who === 'function' ? who((route.params ?? {}) as Record<string, unknown>) : who;
    return (
      <>
        {visitor === 'members' && <MembersOnly />}
        {visitor === 'guests' && <GuestsOnly />}
        <MembersPage
          isForMembers={visitor === 'members' || visitor === 'membersAndLogin'}
          hasHeader={options.headerShown !== false}
        >
          {screenLayout({ children })}
        </MembersPage>
      </>
    );
  };

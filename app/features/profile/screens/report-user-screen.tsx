import { StyleSheet, View } from 'react-native';
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useDispatch, useSelector } from 'react-redux';
import { ScrolledContainer, T } from '#/components/basic';
import { SuccessModal } from '#/components/composite';
import { ReportUserForm } from '#/components/feature';
import { useEver } from '#/components/use-ever';
import type { MainRoutes } from '#/core/navigation/route-params';
import { useLeaving } from '#/core/navigation/use-leaving';
import { useSlice } from '#/core/store/use-slice';
import { Form } from '#/core/validation/form';
import { profileRootSelector } from '#/features/profile/state/profile-selectors';
import { ProfileActions, profileReducer } from '#/features/profile/state/profile-slice';
import { KeyboardAwareScrollView } from '#/platform/keyboard-scroll-view';
import { quietTextColor } from '#/theme/colors';
import { Typography } from '#/theme/typography';

const initialValues = { reason: '' };

/** Takes the reason for a report. These texts are English in both languages, as is the support staff that reads it. */
export default function ReportUser() {
  useSlice('profile', profileReducer);
  const dispatch = useDispatch();
  const { userId } = useRoute<RouteProp<MainRoutes, 'ReportUser'>>().params;
  const { reportedId, isReporting, reportError, reportModal } = useSelector(profileRootSelector);
  // The form about somebody else can lie below this one.
  const isOwn = reportedId === userId;
  const isDone = isOwn && reportModal;
  // The page closes a moment after the report was sent. Until then nothing may send it again.
  const isSent = useEver(isDone);
  const handleReportSubmit = (values: typeof initialValues) => {
    if (!isSent) dispatch(ProfileActions.reportUser(values, userId));
  };
  useLeaving(() => dispatch(ProfileActions.reportUserModalClose()));
  return (
    <ScrolledContainer safeEdgesBottom>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <View style={styles.texts}>
          <T
            isPlain
            role="heading"
            title="Describe why this user is being reported"
            textStyle={Typography.style.header1()}
          />
          <T
            isPlain
            title="Please Explain their suspicious activity and include details such as which listing the activity occurred on."
            color={quietTextColor}
          />
        </View>
        <Form initialValues={initialValues} schema={undefined} onSubmit={handleReportSubmit}>
          <ReportUserForm
            isLoading={isOwn && isReporting}
            isSent={isSent}
            errorMessage={isOwn ? reportError : null}
          />
        </Form>
      </KeyboardAwareScrollView>
      <SuccessModal
        visible={isDone}
        visibleFun={() => dispatch(ProfileActions.reportUserModalClose())}
        title="report success"
      />
    </ScrolledContainer>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 24, paddingHorizontal: 20, paddingBottom: 24 },
  texts: { gap: 8 },
});

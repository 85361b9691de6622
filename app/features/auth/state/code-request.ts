import { call, race, select, take, type Workflow } from '#/core/base/workflows';
import { flashFailure } from '#/core/explain-failure';
import { serverMessage } from '#/core/http/response';
import { sendOTPService, type MobileNumber } from './auth-services';
import { dialledCountrySelector } from './dial-code-selectors';
import { SignupTypes } from './signup-slice';

/** The number as it goes out. */
export function* dialled(mobileNumber: string | null): Workflow<MobileNumber> {
  const { dialCode } = yield* select(dialledCountrySelector);
  return { countryCode: dialCode, mobileNumber };
}

/** What became of a request: the id that the code is verified with, or the server's refusal. */
export interface CodeRequest {
  id?: string;
  refusal?: string;
}

/**
 * Has a code sent to a number. Nothing comes back once the user has left the form, which clears its messages: the
 * code screen must not open over whatever is there by then.
 */
export function* requestCode(
  number: MobileNumber,
  reCaptchaToken: string,
): Workflow<CodeRequest | undefined> {
  const { answer } = yield* race({
    answer: call(sendOTPService, { ...number, reCaptchaToken }),
    left: take(SignupTypes.CLEAR_ERROR_MESSAGE),
  });
  if (!answer) return undefined;
  return answer.ok ? { id: answer.data?.data?.otpRequestId } : { refusal: serverMessage(answer) };
}

/** The new code is verified with the id of the first request. No form shows why there is none. */
export function* resendCode(mobileNumber: string | null, reCaptchaToken: string): Workflow {
  const number = yield* call(dialled, mobileNumber);
  flashFailure(yield* call(sendOTPService, { ...number, reCaptchaToken }));
}

import { call, on, ownWatcher, put, type Workflow } from '#/core/base/workflows';
import { recordAnswer } from '#/core/http/response';
import { reverseGeoLocationService } from '#/core/services/maps';
import { AddressMapActions } from './address-map-slice';

function* reverseGeoLocationSaga({
  locationData: { latitude, longitude },
}: ReturnType<typeof AddressMapActions.reverseGeoLocation>): Workflow {
  const answer = recordAnswer(yield* call(reverseGeoLocationService, `${latitude},${longitude}`));
  yield* put(
    answer.ok && answer.data.status !== 'ZERO_RESULTS'
      ? AddressMapActions.reverseGeoLocationSuccess(answer.data.results ?? [])
      : AddressMapActions.reverseGeoLocationFail(),
  );
}

export const mapRootSagaWatcher = ownWatcher(
  on(AddressMapActions.reverseGeoLocation, reverseGeoLocationSaga, () =>
    AddressMapActions.reverseGeoLocationFail(),
  ),
);

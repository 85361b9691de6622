import { itemsOf } from '#/core/base/items-of';
import { call, on, put, watcher, type Workflow } from '#/core/base/workflows';
import { flashMessages, showFlashMessage } from '#/core/flash-messages';
import { listAnswer, recordAnswer } from '#/core/http/response';
import type { ContentPage, FaqEntry } from '#/core/records';
import { languageQuery } from '#/core/services/list-query';
import {
  allPagesService,
  backendCountriesService,
  getTimeSlotsService,
  pageDetailService,
} from '#/core/services/settings';
import { SettingsActions, type FaqTopicGroup } from './settings-slice';

type Of<Name extends keyof typeof SettingsActions> = ReturnType<(typeof SettingsActions)[Name]>;

const setCountryModal = (isOpen: boolean) =>
  function* (): Workflow {
    yield* put(SettingsActions.setCountryModalStatus(isOpen));
  };
const setLanguageModal = (isOpen: boolean) =>
  function* (): Workflow {
    yield* put(SettingsActions.setLanguageModalStatus(isOpen));
  };

const noCountries = 'countries_unavailable';

function* getCountryListSaga({ lan }: Of<'countryListRequest'>): Workflow {
  const answer = listAnswer(yield* call(backendCountriesService, { lang: lan }));
  yield* put(SettingsActions.setCountryListData(answer.ok ? answer.data : []));
  if (!answer.ok) {
    showFlashMessage({ type: 'danger', message: noCountries, autoHide: false });
    return;
  }
  // The message stays until it is tapped, but no longer than it is true.
  const untrue = flashMessages.all().find(({ message }) => message === noCountries);
  if (untrue) flashMessages.remove(untrue.id);
}

function* getPickedTimeSlotsSaga(): Workflow {
  const answer = listAnswer(yield* call(getTimeSlotsService));
  yield* put(
    answer.ok ? SettingsActions.responsePickupSlots(answer.data) : SettingsActions.pickupSlotsFailed(),
  );
}

/** The questions by topic, both in the order in which the server sent them. */
export function groupByTopic(faqs: FaqEntry[]): FaqTopicGroup[] {
  const groups = new Map<string, FaqEntry[]>();
  for (const entry of faqs) {
    const group = groups.get(entry.topic);
    if (group) group.push(entry);
    else groups.set(entry.topic, [entry]);
  }
  return Array.from(groups, ([topic, content]) => ({ topic, content }));
}

/** A page without a word would be an empty screen, which nobody can tell from a failure. */
const hasText = ({ content, faqs }: ContentPage) => Boolean(content) || itemsOf(faqs).length > 0;

function* getPageDetailSaga({ page }: Of<'requestPageData'>): Workflow {
  const answer = recordAnswer(yield* call(pageDetailService, page.slug, languageQuery()));
  if (!answer.ok || !hasText(answer.data)) {
    yield* put(SettingsActions.pageDataFailed(page.name));
    return;
  }
  const { faqs, ...content } = answer.data;
  yield* put(SettingsActions.setPageData(page.name, { ...content, faqs: groupByTopic(itemsOf(faqs)) }));
}

function* getAllPagesSaga({ data: { slug, key } }: Of<'requestAllPageData'>): Workflow {
  const answer = listAnswer(yield* call(allPagesService));
  const pages = answer.ok ? answer.data.filter((page) => page.slug?.includes(slug)) : null;
  yield* put(SettingsActions.setPageData(key, pages));
}

export const settingsRootSagaWatcher = watcher(
  on(SettingsActions.openCountryModal, setCountryModal(true)),
  on(SettingsActions.closeCountryModal, setCountryModal(false)),
  on(SettingsActions.openLanguageModal, setLanguageModal(true)),
  on(SettingsActions.closeLanguageModal, setLanguageModal(false)),
  on(SettingsActions.countryListRequest, getCountryListSaga, () => SettingsActions.setCountryListData([])),
  on(SettingsActions.requestPickupSlots, getPickedTimeSlotsSaga, () => SettingsActions.pickupSlotsFailed()),
  on(SettingsActions.requestPageData, getPageDetailSaga, (_, { page }) =>
    SettingsActions.pageDataFailed(page.name),
  ),
  on(SettingsActions.requestAllPageData, getAllPagesSaga, (_, { data }) =>
    SettingsActions.setPageData(data.key, null),
  ),
);

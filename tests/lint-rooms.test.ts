// @vitest-environment node
import { join } from 'node:path';
import { RuleTester, type Rule } from 'eslint';
import { describe, it } from 'vitest';
import rooms from '../scripts/lint-rooms.mjs';

Object.assign(RuleTester, { describe, it });

const screen = 'features/browse/screens/home-screen.tsx';
const component = 'features/browse/components/sort-by.tsx';
const slice = 'features/browse/state/home-slice.ts';
const inFile = (file: string, code: string) => ({
  code,
  filename: join(import.meta.dirname, '../app', file),
});
const refused = (file: string, code: string, message: string) => ({
  ...inFile(file, code),
  errors: [{ message }],
});

new RuleTester().run('rooms', rooms.rules.rooms as Rule.RuleModule, {
  valid: [
    inFile(screen, "import { T } from '#/components/basic'"),
    inFile(screen, "import { PagedList } from '#/components/paged-list'"),
    inFile(component, "import { SortByItem } from './sort-by-item'"),
    inFile('components/button.tsx', "import { T } from '#/components/text'"),
    inFile(slice, "import { blockerOf } from '#/features/chat/state/thread-rules'"),
    inFile('core/validation/text-rules.ts', "import { isPhoneNumber } from './phone-number'"),
    inFile(
      'core/store/watchers.ts',
      "import { homeRootSagaWatcher } from '#/features/browse/state/home-workflows'",
    ),
  ],
  invalid: [
    refused(
      slice,
      "import { loadHome } from './home-workflows'",
      "'slices' must not know 'workflows' (./home-workflows).",
    ),
    refused(
      'features/my-items/state/listing-rules.ts',
      "import { MyItemsActions } from './my-items-slice'",
      "'rules' must not know 'slices' (./my-items-slice).",
    ),
    refused(
      'core/audience.ts',
      "import { T } from '#/components/text'",
      "'core' must not know 'kit' (#/components/text).",
    ),
    refused(
      screen,
      "import Login from '#/features/auth/screens/login-screen'",
      "'browse' must not import a screen of 'auth'.",
    ),
    refused(
      screen,
      "import * as Location from 'expo-location'",
      "Only app/platform imports 'expo-location'.",
    ),
    refused(screen, "import { T } from '#/components/text'", "Take 'T' from '#/components/basic'."),
    refused(
      screen,
      "import { CustomModal } from '#/components/modal'",
      "Take 'Modal' from '#/components/basic'.",
    ),
  ],
});

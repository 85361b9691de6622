import { sliceSelector } from '#/core/base/selectors';
import { initialState } from './marketplace-answers-slice';

export const marketplaceAnswersRootSelector = sliceSelector('marketplaceAnswers', initialState);

import { createStructuredSelector } from 'reselect';
import { fieldSelectors, sliceSelector } from '#/core/base/selectors';
import { initialState } from './condition-slice';

export const conditionRootSelector = sliceSelector('condition', initialState);

const conditionStateSelector = createStructuredSelector(
  fieldSelectors(conditionRootSelector, {
    conditions: 'conditions',
    hasFailed: 'hasFailed',
    isLoading: 'isLoading',
    errorMessage: 'errorMessage',
    selectedCondition: 'selectedCondition',
    editIsLoading: 'editIsLoading',
    successModalBool: 'successModal',
  }),
);
export default conditionStateSelector;

interface StepWithSheet {
  isLoading: boolean;
  successModal: boolean;
}

/**
 * Begins or ends the loader of a step, which the sheet above the step uses too. While the sheet shows, the loader is the
 * sheet's alone: what the step asks for meanwhile would make it tell of a success too early, or load for ever.
 */
export const stepLoader = ({ isLoading, successModal }: StepWithSheet, isBusy: boolean) => ({
  isLoading: successModal ? isLoading : isBusy,
});

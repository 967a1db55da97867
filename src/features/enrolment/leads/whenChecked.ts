/** Waits for the checks of a form that ask the school. */
export async function whenChecked(form: { getState: () => { validating?: boolean } }) {
  while (form.getState().validating) await new Promise(requestAnimationFrame)
}

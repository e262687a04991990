/** The gateway answers with status 200 and tells the outcome in `context`. */
export const gatewayOk = { context: { status: '00', errorLabel: '' } };

export const gatewayRefusal = (errorLabel: string, status = '05') => ({
  context: { status, errorLabel },
});

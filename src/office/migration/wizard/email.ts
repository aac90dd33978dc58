/** The address is optional; one that is given needs a point within its domain. */
export const isEmailAccepted = (email: string) => /^([^@ ]+@[^@ .]+\.[^@ ]*[^@ .])?$/.test(email);

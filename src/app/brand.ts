/**
 * Default theme colours, shared by the main application and the public pages.
 */
export const primaryColor = "#e0275a";
export const secondaryColor = "#007AFF";

/** The phone draws its own dialogs; the browser's twin draws those that wait in the stores. */
export const DialogHost = () => null;

/** On phones, all code is installed with the app: there is nothing to preload. */
export {};

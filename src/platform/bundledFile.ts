/** What `require('./clip.wav')` gives: the id of an asset on phones, its address in a browser. */
export type BundledFile = number | string;

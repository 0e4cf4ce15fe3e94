/** Nothing here looks different under a mouse, so buttons needn't listen for one. */
export default () => undefined;

/**
 * Nothing here looks different under a mouse, so buttons needn't listen for one. Saves 1.3 kB of the first script, and no
 * time that can be measured. It can go as soon as a control answers to the mouse.
 */
export default () => undefined;

// Tests find the browser's plain elements, with their properties as they were given.
export * from './vector.web';

export { PlainMap as DeviceMap } from './PlainMap';

export { KorvelGeoMapCard as GeoMapPreview } from './KorvelGeoMapCard';

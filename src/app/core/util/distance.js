/** In kilometres. */
export const EARTH_RADIUS = 6378.137;
export function rad(degrees) {
  return (degrees * Math.PI) / 180;
}
/** The way between two positions, given in degrees, over the surface of a sphere: whole metres. */
export function getDistance(lat1, lng1, lat2, lng2) {
  const h =
    Math.sin(rad(lat1 - lat2) / 2) ** 2 +
    Math.cos(rad(lat1)) * Math.cos(rad(lat2)) * Math.sin(rad(lng1 - lng2) / 2) ** 2;
  return Math.round(2 * Math.asin(Math.sqrt(h)) * EARTH_RADIUS * 1000);
}

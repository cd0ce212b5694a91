/** In kilometres. */
export const EARTH_RADIUS = 6378.137;

export function rad(degrees: number): number {
  return (degrees * Math.PI) / 180;
}

/** The great-circle distance in whole metres between two positions given in degrees. */
export function getDistance(lat1: number, lng1: number, lat2: number, lng2: number): number {
  const h =
    Math.sin(rad(lat1 - lat2) / 2) ** 2 +
    Math.cos(rad(lat1)) * Math.cos(rad(lat2)) * Math.sin(rad(lng1 - lng2) / 2) ** 2;
  return Math.round(2 * Math.asin(Math.sqrt(h)) * EARTH_RADIUS * 1000);
}

/** The present time at the nearest half hour of today, as "HH:mm": at the latest "23:30". */
export function nearestHalfHour(): string {
  const now = new Date();
  const halves = Math.min(Math.round((now.getHours() * 60 + now.getMinutes()) / 30), 47);
  return `${String(Math.floor(halves / 2)).padStart(2, '0')}:${halves % 2 ? '30' : '00'}`;
}

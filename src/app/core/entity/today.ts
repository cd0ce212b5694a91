/** Today as the records write a day, "YYYY-MM-DD", which is how Swedish writes it. */
export function today(): string {
  return new Date().toLocaleDateString('sv');
}

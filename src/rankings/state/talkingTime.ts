/** "45m", "2h, 5m". */
export function talkingTime(minutes: number): string {
  // Rounded before the split: 119.7 becomes 120 and gives "2h, 0m", not "1h, 60m".
  const all = Math.round(minutes);
  const hours = Math.floor(all / 60);
  return `${hours > 0 ? `${hours}h, ` : ''}${all % 60}m`;
}

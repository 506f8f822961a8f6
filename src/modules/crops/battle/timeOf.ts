/** The hour and minute at which a battle begins, such as 9:05. */
export const timeOf = ({ hour, minute }: { hour: number; minute: number }): string =>
  `${hour}:${String(minute).padStart(2, '0')}`;

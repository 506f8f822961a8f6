/** Random choice; undefined if there are none. */
export function anyOf<Choice>(choices: readonly [Choice, ...Choice[]]): Choice;
export function anyOf<Choice>(choices: readonly Choice[]): Choice | undefined;
export function anyOf<Choice>(choices: readonly Choice[]): Choice | undefined {
  return choices[Math.floor(Math.random() * choices.length)];
}

/** How many posts there are, from the first stone of the way to the door of the tomb. */
export const POSTS = 20;

/** Where the soles of the guard of a post stand on the map, from its upper left corner: by turns beyond the way and on this side of it. */
export const postOf = (place: number): [x: number, y: number] => [
  158 + 172 * place,
  place % 2 ? 612 : 404,
];

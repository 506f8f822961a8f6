/** Number of posts from the first stone of the way to the tomb. */
export const POSTS = 20;

/**
 * Feet of a post's guard on the map, from its upper left corner; the posts alternate between both
 * sides of the way.
 */
export const postOf = (place: number): [x: number, y: number] => [
  158 + 172 * place,
  place % 2 ? 612 : 404,
];

/** Players of several servers meet in the new world: there the server stands before the name. */
export const nameWithServer = (server: string, name: string): string => `[${server}]${name}`;

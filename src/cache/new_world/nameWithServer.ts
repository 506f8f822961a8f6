/** Name of a player with his server, since names repeat across servers. */
export const nameWithServer = (server: string, name: string): string => `[${server}]${name}`;

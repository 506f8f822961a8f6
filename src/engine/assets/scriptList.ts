/** Made by the build: which scripts each prefab needs, by their places in the list. */
export interface ScriptList {
  readonly scripts: readonly string[];
  readonly prefabs: Readonly<Record<string, readonly number[]>>;
}

export const SCRIPT_LIST = 'assets/scripts.json';

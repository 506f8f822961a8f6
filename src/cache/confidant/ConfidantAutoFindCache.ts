type Config = Record<string, unknown>;

/** Whom the search that goes by itself is to meet, as the player has chosen and the server keeps it for him. */
export class ConfidantAutoFindCache {
  /** All beauties are ticked ... */
  isConfidant = false;
  /** ... or all other people. */
  isNpc = false;
  /** Meetings in one run. */
  count = 0;
  /** The beauties whom he talks to ... */
  cList: number[] = [];
  /** ... and the other people whom he visits. */
  nList: number[] = [];
  isStart = false;

  getConfidantAutoData({ confidant }: Config): void {
    if (isConfig(confidant)) {
      this.isConfidant = Boolean(Number(confidant.isConfidant));
      this.isNpc = Boolean(Number(confidant.isNpc));
      this.count = Number(confidant.count) || 0;
      this.cList = idsOf(confidant.cList);
      this.nList = idsOf(confidant.nList);
    }
  }

  /** Leaves alone what other versions have written beside it. */
  saveTavernData(config: Config): void {
    config.confidant = {
      ...(isConfig(config.confidant) && config.confidant),
      isConfidant: this.isConfidant ? '1' : '0',
      isNpc: this.isNpc ? '1' : '0',
      count: String(this.count),
      cList: this.cList,
      nList: this.nList,
    };
  }
}

function isConfig(value: unknown): value is Config {
  return value instanceof Object && !Array.isArray(value);
}

function idsOf(value: unknown): number[] {
  return Array.isArray(value) ? value.map(Number).filter(Number.isInteger) : [];
}

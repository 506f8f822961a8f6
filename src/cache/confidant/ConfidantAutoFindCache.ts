type Config = Record<string, unknown>;

/** Settings of automatic searches, which the server stores. */
export class ConfidantAutoFindCache {
  /** Whether all ladies are selected. */
  isConfidant = false;
  /** Whether all other people are selected. */
  isNpc = false;
  /** Number of meetings in one run. */
  count = 0;
  /** Ids of the selected ladies. */
  cList: number[] = [];
  /** Ids of the other selected people. */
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

  /** Saves the settings, and keeps unknown fields of other versions. */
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

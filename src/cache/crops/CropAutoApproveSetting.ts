/**
 * Conditions for automatic admission to the corps. A condition below 0 is none; with neither,
 * nobody is admitted.
 */
export class CropAutoApproveSetting {
  level = -1;
  contribution = -1;

  get isOpen(): boolean {
    return this.level >= 0 || this.contribution >= 0;
  }

  /** Reads "level,contribution"; anything that is no number counts as 0. */
  parseSettingStr(text?: string): void {
    const [level, contribution] = text?.split(',').map(toInt) ?? [-1, -1];
    this.level = level;
    this.contribution = contribution ?? 0;
  }
}

const toInt = (text: string): number => Number.parseInt(text, 10) || 0;

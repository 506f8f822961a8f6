/** Value of a setting in a chore's panel. */
export type Choice = number | boolean | readonly number[] | null;

/** A chore in the text of settings that the server keeps. */
export interface ChoreSetting {
  cfg?: Record<string, Choice>;
  open?: boolean;
}

const CHOICES = ['s0', 's1', 's2', 's3', 's4', 's5', 's6', 's7', 's8', 's9', 's10'] as const;

/** Settings of a chore. Screens change them in place, and then save them. */
export class AssistantData {
  isOpen = false;
  /** All settings, including unknown ones of other versions. */
  config: Record<string, Choice> = {};

  // The choices by name; null is one that was never made
  declare s0: Choice;
  declare s1: Choice;
  declare s2: Choice;
  declare s3: Choice;
  declare s4: Choice;
  declare s5: Choice;
  declare s6: Choice;
  declare s7: Choice;
  declare s8: Choice;
  declare s9: Choice;
  declare s10: Choice;

  static {
    for (const name of CHOICES) {
      Object.defineProperty(AssistantData.prototype, name, {
        get(this: AssistantData) {
          return this.config[name] ?? null;
        },
        set(this: AssistantData, choice: Choice) {
          this.config[name] = choice;
        },
      });
    }
  }

  constructor(
    readonly ident: number,
    setting?: ChoreSetting | null,
  ) {
    this.setData(setting);
  }

  setData(setting: ChoreSetting | null | undefined): void {
    this.isOpen = setting?.open ?? false;
    this.config = setting?.cfg ?? {};
  }

  get jsonData(): ChoreSetting {
    return { cfg: this.config, open: this.isOpen };
  }
}

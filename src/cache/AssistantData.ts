/** A chore in the text of settings that the server keeps. */
export interface ChoreSetting {
  cfg?: Record<string, unknown>;
  open?: boolean;
}

/** How the assistant does one chore; screens change it in place and then let the assistant save it. */
export class AssistantData {
  isOpen = false;
  /** What the chore's own panel chooses. */
  config: Record<string, unknown> = {};

  constructor(readonly ident: number) {}

  setData(setting: ChoreSetting | null | undefined): void {
    this.isOpen = setting?.open ?? false;
    this.config = setting?.cfg ?? {};
  }

  get jsonData(): ChoreSetting {
    return { cfg: this.config, open: this.isOpen };
  }
}

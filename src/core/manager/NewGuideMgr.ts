import type { Node } from '@/engine';

/** Leads a new player through the game. */
export class NewGuideMgr {
  private static _instance: NewGuideMgr | null = null;

  static get instance(): NewGuideMgr {
    NewGuideMgr._instance ??= new NewGuideMgr();
    return NewGuideMgr._instance;
  }

  isGuideStart = false;

  init(_layer: Node): void {}

  resetGuide(): void {
    this.isGuideStart = false;
  }
}

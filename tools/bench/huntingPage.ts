// Runs on the stage for single screens: an endless hunt, in which each shot aims at the next
// animal.
import { GameServer } from '@test/gameServer';
import { Account } from '@/cache/account/Account';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { frames, settle, stopDrawing } from './idleMachine';

declare global {
  interface Window {
    openHunt: () => Promise<void>;
    /** Plays a number of frames with the quickest possible shots. */
    hunt: (frames: number) => Promise<void>;
  }
}

/**
 * The ids run from 1 to 8 and then start over: index 7 gives 8, index 8 gives 1 again.
 */
const HERD = Array.from({ length: 400 }, (_, index) => 1 + (index % 8));
/** Frames between two shots. */
const PAUSE = 18;

const server = new GameServer();
const { role } = Account.get();
role.resetVars();

// Takes effect as the script loads, so opening the hunt already runs without drawing.
stopDrawing();

const fieldOf = (): Node | undefined =>
  UIManager.instance.getView(ViewModule.HUNTING_VIEW)?.node.find('mainBg/huntingLogicNode') ??
  undefined;

// The field has to exist before the server's answers are sent, hence the loop between opening and
// answering. The count comes first, then the start with the herd.
window.openHunt = async () => {
  UIManager.instance.open(ViewModule.HUNTING_VIEW);
  while (!fieldOf()) await frames();
  server.answer(Protocol.S_2_C_HUNTING_COUNT_INFO, { leftCount: 3, generalId: 0 });
  server.answer(Protocol.S_2_C_HUNTING_START, { huntingRate: 1, animalIds: HERD });
  await settle();
};

// Counts by the engine's clock and shoots on frames divisible by PAUSE, so 600 frames bring 33 or
// 34 shots.
window.hunt = async (count) => {
  for (const end = clock.frame + count; clock.frame < end; ) {
    await frames();
    if (clock.frame % PAUSE === 0) shoot();
  }
};

/**
 * The frame number picks the target: frame 36 with 5 animals takes index 1. Without animals the
 * remainder is NaN, no prey is found and the shot is dropped.
 */
function shoot(): void {
  const field = fieldOf();
  const animals = field?.children.filter(({ name }) => name === 'HuntingAnimalItem') ?? [];
  const prey = animals[clock.frame % animals.length]?.toWorld({ x: 0, y: 40 });
  if (prey) {
    // Set anew before each shot, so that earlier shots cannot leave a lower value behind.
    role.hunting.arrowVal = 30;
    screen.input.touchStart(1, prey);
    screen.input.touchEnd(1, prey);
  }
}

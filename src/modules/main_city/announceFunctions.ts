/*
 * Turns the rows that a new level has opened into prizes and hands them all to a single call of
 * announce. A prize whose row names a way also carries a handler, which closes the level panel
 * before it forwards the player.
 */
import { announce } from '@/core/common/announce';
import type { Prize } from '@/core/common/WonStage';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import type { LevelFunctionRow } from '@/static_data/LevelFunctionObj';
import { forwardToUI } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';

const QUALITY = 7;

/** Celebrates what the main hall's new level has opened, with the way there. */
export function announceFunctions(functions: readonly LevelFunctionRow[]): void {
  announce(ViewModule.WON_VIEW, ...functions.map(prizeOf));
}

/**
 * A row with a building gets that building's picture and shape, any other row its sign. A missing
 * forwardId counts as 0, and without a positive one onGo stays undefined.
 */
function prizeOf({ name, desc, sign, building, forwardId = 0 }: LevelFunctionRow): Prize {
  return {
    title: getText('won.function'),
    name,
    quality: QUALITY,
    picture: `ui/scenes/won/${building ? `building/${building}` : `sign/${sign}`}`,
    shape: building ? 'building' : 'sign',
    saying: desc,
    onGo: forwardId > 0 ? () => goTo(forwardId) : undefined,
  };
}

function goTo(forwardId: number): void {
  UIManager.instance.hide(ViewModule.BUILD_LEVEL_UP_VIEW);
  forwardToUI(forwardId);
}

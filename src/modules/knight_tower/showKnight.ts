import { VexaPath } from '@/config/VexaPath';
import type { BaseUnit } from '@/core/common/BaseUnit';
import { ActionEnum } from '@/core/enum/ActionEnum';

const SPEED = 0.6;

/** Dresses a figure as a rider of the tower, who waits unless he has something to do. */
export function showKnight(figure: BaseUnit): void {
  figure.setSpeed(SPEED);
  figure.setDefaultAction(ActionEnum.IDLE);
  figure.load(`${VexaPath.IMAGES_UI}modules/knight_tower/ld_blue`);
}

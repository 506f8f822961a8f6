import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { type Node, WrapMode } from '@/engine';
import { pictureName } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TxRow } from '@/static_data/TxCfgJson';
import { playback } from './playback';

interface EffectLooks {
  x?: number;
  y?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  /** 0 lets the effect stand on its place, in place of lying round it. */
  anchorY?: number;
  sample?: number;
  speed?: number;
  /** Goes on until the effect is destroyed. */
  isLooping?: boolean;
  /** Runs when the pictures are there, for what has to know their size. */
  placed?: (effect: SingleEffectNode) => void;
  /** Runs once: at the end, or at once when there is nothing to be seen. */
  ended?: () => void;
}

/** Plays an effect of the battle on a node; once it has been played it goes by itself. */
export function playEffect(parent: Node, name: string, looks: EffectLooks = {}): SingleEffectNode {
  const { isLooping, placed, ended, anchorY = 0.5, ...rest } = looks;
  const effect = new SingleEffectNode();
  effect.name = name;
  effect.setAnchor(0.5, anchorY);
  Object.assign(effect, { sample: playback.SAMPLE, speed: playback.SPEED, ...rest });
  effect.finishCallBack = () => ended?.();
  parent.addChild(effect);
  effect.load(
    VexaPath.BATTLE_EFFECT + name,
    true,
    isLooping ? WrapMode.Loop : WrapMode.Normal,
    true,
    placed,
    () => {
      effect.destroy();
      ended?.();
    },
  );
  return effect;
}

/** Table row for a part of an effect; without one, the row of the whole effect. */
export function effectRow(name: string, suffix = ''): TxRow | undefined {
  const { txCfg } = StaticData.instance;
  return txCfg.getTxObjById(name + suffix) ?? txCfg.getTxObjById(name);
}

/** The name of an effect from a column of the skill table, such as "Battle/slash.png". */
export function effectNameOf(file = ''): string {
  return pictureName(file).toUpperCase();
}

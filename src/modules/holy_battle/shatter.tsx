import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { loadFor } from '@/core/manager/loadFor';
import {
  type Component,
  ease,
  instantiate,
  type Node,
  SpriteAtlas,
  SpriteFrame,
  tween,
  WrapMode,
} from '@/engine';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/holy_battle/';
const SMOKE = `${VexaPath.EFFECT_UI}tower_npc_die`;
const FIELD = [340, 280] as const;
/** Height of the ground below a guard's middle. */
const GROUND = -84;

const CRACKS = [1, 2, 3];
const CRACK = 0.09;
/** When he breaks; and how long his end takes from then on, with a white flag and without. */
const BREAKS_AT = 0.52;
const ENDS_AFTER = { withFlag: 1.3, bare: 0.55 } as const;
const SHARDS = 12;
const FLIGHT = 0.55;
/** The hand that holds the white flag, in the picture and on the post. */
const HAND = { anchor: [0.641, 0.234], x: 48, y: -74 } as const;

/** Colours of the shards. */
const COLOURS: Readonly<Record<Type, number>> = {
  [Type.NORMAL]: 0xd08a5c,
  [Type.MIDDLE]: 0x6fb8a0,
  [Type.SENIOR]: 0x9fc4e8,
  [Type.DEMON]: 0x8f6a5a,
  [Type.STONE]: 0xb4c0b8,
};

/** Holds all that it takes, so that nobody waits for a picture of a moment. */
export function prepareToShatter(owner: Component): void {
  for (const picture of ['crack/1', 'beaten/heap', 'beaten/flag']) {
    loadFor(owner, SCENE + picture, SpriteFrame, () => {});
  }
  loadFor(owner, SMOKE, SpriteAtlas, () => {});
}

/**
 * A guard cracks, stands for a moment as if nothing had happened, and falls to pieces. Whoever is left in the heap thinks
 * it over, and raises a white flag.
 */
export function shatter(guard: Node, type: Type, leavesHeap: boolean, onEnd: () => void): void {
  const figures = [...guard.children];
  const cracks = instantiate(
    <node name="cracks">
      {CRACKS.map((step) => (
        <Pic path={`${SCENE}crack/${step}`} size={[130, 180]} y={-4} opacity={0} />
      ))}
    </node>,
  );
  guard.addChild(cracks);
  for (const [index, crack] of cracks.children.entries()) {
    tween(crack)
      .delay(index * CRACK)
      .to(0, { opacity: 255 })
      .start();
  }
  for (const figure of figures) {
    tween(figure).by(0.03, { x: 4 }).by(0.06, { x: -8 }).by(0.03, { x: 4 }).repeat(3).start();
  }
  tween(guard)
    .delay(BREAKS_AT)
    .call(() => {
      void AudioMgr.instance.playSfx('41-Bomb');
      for (const whole of [...figures, cracks]) {
        whole.destroy();
      }
      burst(guard, COLOURS[type]);
      if (leavesHeap) {
        surrender(guard);
      }
    })
    .delay(leavesHeap ? ENDS_AFTER.withFlag : ENDS_AFTER.bare)
    .call(onEnd)
    .start();
}

/** Dust that is gone as soon as it has settled. */
export function puff(owner: Node, y: number, scale: number): void {
  const dust = new SingleEffectNode();
  Object.assign(dust, { y, scale, sample: 12 });
  owner.addChild(dust);
  dust.load(SMOKE, true, WrapMode.Normal);
}

/** Shards fly out of the dust and land round the post. */
function burst(guard: Node, color: number): void {
  puff(guard, GROUND + 50, 1.6);
  for (let index = 0; index < SHARDS; index++) {
    const side = index % 2 ? 1 : -1;
    const reach = 26 + index * 9;
    const from = { x: side * (index % 5) * 8, y: GROUND + 30 + index * 10 };
    const shard = instantiate(
      <Pic
        path={`${SCENE}shard/${(index % 3) + 1}`}
        size={[42, 38]}
        scale={0.5 + (index % 4) * 0.18}
        {...from}
      />,
    );
    shard.color = color;
    guard.addChild(shard);
    const top = from.y + 40 + (index % 4) * 18;
    const end = { x: side * reach, y: GROUND - 10 + (index % 3) * 9 };
    tween(shard)
      .parallel(
        tween(shard).bezier(FLIGHT, [{ x: from.x, y: top }, { x: end.x * 0.8, y: top }, end]),
        tween(shard).by(FLIGHT, { angle: side * (140 + index * 30) }),
      )
      .to(0.3, { opacity: 0 })
      .call(() => shard.destroy())
      .start();
  }
}

function surrender(guard: Node): void {
  const { anchor, x, y } = HAND;
  const flag = instantiate(
    <Pic
      path={`${SCENE}beaten/flag`}
      size={FIELD}
      anchor={anchor}
      x={x}
      y={y}
      scale={0}
      angle={70}
    />,
  );
  const heap = instantiate(<Pic path={`${SCENE}beaten/heap`} size={FIELD} scale={[1, 0.6]} />);
  guard.addChild(flag, -1);
  guard.addChild(heap, -1);
  tween(heap).to(0.25, { scaleY: 1 }, ease.backOut).start();
  tween(flag)
    .delay(0.75)
    .call(() => void AudioMgr.instance.playSfx('42-Pop'))
    .to(0.35, { scale: 1, angle: 0 }, ease.backOut)
    .start();
}

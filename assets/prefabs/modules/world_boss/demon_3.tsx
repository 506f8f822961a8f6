/*
 * Assembles the third demon, a serpent with a king's neck in the middle and four necks on either
 * side. The side necks come from one table, drawn once as listed and once mirrored, and their
 * names carry index and side, such as neck_0_-1. The attacks build the same names to find the
 * necks, so the naming must agree in both places. Wounds 1 to 4 sit on the king's head, two limbs
 * deep, and 5 to 8 on the root.
 */
import { Demon } from '@/modules/world_boss/Demon';
import { Limb, Wound } from '@/modules/world_boss/DemonParts';
import { onDemon, SERPENT } from '@/modules/world_boss/demonFrame';
import { Wave } from '@/theme';

/**
 * Where a neck joins the trunk; the heads take it as `on`, since they hang inside a neck.
 */
const ROOT = [SERPENT.root.x, SERPENT.root.y] as const;
/**
 * Where a head joins its neck; the king's wounds take it as `on`, since they hang inside his head.
 */
const THROAT = [SERPENT.throat.x, SERPENT.throat.y] as const;

/** The necks beside that of the king, the lowest first: on both sides of the trunk, each with the other's element. */
const NECKS = [
  { turn: 96, size: 0.7, x: 186, y: 240, head: 'water' },
  { turn: 76, size: 0.82, x: 166, y: 232, head: 'fire' },
  { turn: 54, size: 0.88, x: 140, y: 226, head: 'water' },
  { turn: 28, size: 0.92, x: 118, y: 222, head: 'fire' },
] as const;
/**
 * 1 keeps a neck as listed, -1 mirrors it about x 100: the lowest neck stands at x 186 for 1, and
 * at 100 + 86 * -1 = 14 for -1.
 */
const SIDES = [1, -1] as const;
/** Heads look ahead, wherever their necks go. */
const UPRIGHT = 0.5;

/**
 * Swings back by half the blow, in the opposite direction, before striking: a blow of -16 gives a
 * back of 8.
 */
const lunge = (limb: string, blow: number) => ({ limb, back: -blow / 2, blow });

/**
 * In atk1 the king strikes with the four necks of side -1; in atk2 all eight side necks strike,
 * with -14 for side 1 and 14 for side -1, so both sides mirror each other. A head's angle needs no
 * side, because the negative scale of a mirrored neck flips it too: a neck turned by -96 gets a
 * head turned back by 48.
 */
export default (
  <node name="demon_3">
    <Demon
      _face={onDemon(100, 110).y}
      _blows={{
        atk1: [lunge('king', -16), ...NECKS.map((_, neck) => lunge(`neck_${neck}_-1`, 14))],
        atk2: SIDES.flatMap((side) =>
          NECKS.map((_, neck) => lunge(`neck_${neck}_${side}`, -14 * side)),
        ),
      }}
      _wounds={[
        ...[1, 2, 3, 4].map((step) => `king/limb/head/limb/wound_${step}`),
        ...[5, 6, 7, 8].map((step) => `wound_${step}`),
      ]}
    />
    {NECKS.map(({ turn, size, x, y, head }, neck) =>
      SIDES.map((side) => (
        <Limb
          name={`neck_${neck}_${side}`}
          part="jiuying/neck"
          joint={ROOT}
          at={[100 + (x - 100) * side, y]}
          scale={[size * side, size]}
          angle={-turn * side}
          sway={2.5}
        >
          <Limb part={`jiuying/${head}`} joint={THROAT} on={ROOT} angle={turn * UPRIGHT} sway={5} />
        </Limb>
      )),
    )}
    <Limb name="king" part="jiuying/neck" joint={ROOT} sway={1.5}>
      <Limb name="head" part="jiuying/king" joint={THROAT} on={ROOT} sway={3}>
        <Wound
          step={1}
          on={THROAT}
          marks={[
            ['plaster', 116, 24, -11],
            ['tear', 152, 24],
          ]}
        />
        <Wound step={2} on={THROAT} marks={[['bandage', 66, -54, 46]]} />
        <Wound
          step={3}
          on={THROAT}
          marks={[
            ['bruise', 148, 2],
            ['plaster', 186, -4, 17],
          ]}
        />
        <Wound step={4} on={THROAT} marks={[['bandage', 126, -56, 20]]} />
      </Limb>
    </Limb>
    <Limb part="jiuying/body">
      <Wave of="scaleY" by={0.006} every={3} />
    </Limb>
    <Wound step={5} marks={[['plaster', 76, 240, -28]]} />
    <Wound step={6} marks={[['plaster', 124, 282, 11]]} />
    <Wound
      step={7}
      marks={[
        ['star', 50, -6],
        ['star', 80, -50],
        ['star', 170, -56],
        ['star', 214, -20],
      ]}
    />
    <Wound step={8} marks={[['flag', 214, 262]]} />
  </node>
);

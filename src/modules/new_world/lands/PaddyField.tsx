import { Mask } from '@/engine';
import { Part, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place, Size } from '@/theme/place';
import { LandWorker } from './LandWorker';

const SCENE = 'ui/scenes/lands/';
/** Size of the field that all figures share, at which they are shown here. */
const FIGURE = [318, 419] as const;
const SCALE = FIGURE[0] / 440;

/** Figure of a worker; 1 is the owner with his tea, the others hold a hoe. */
const Worker = ({ figure, ...place }: Place & { figure: number }) => (
  <node {...place}>
    <LandWorker />
    <Pic name="scarecrow" path={`${SCENE}scarecrow`} size={FIGURE} />
    <Pic
      name="crow"
      path={`${SCENE}crow`}
      size={[80 * SCALE, 80 * SCALE]}
      anchor={[32 / 80, 16 / 80]}
      x={58}
    />
    <node name="holder">
      <Pic path={`${SCENE}holder/${figure}`} size={FIGURE}>
        {figure === 1 && <Wave of="scaleY" by={0.004} />}
      </Pic>
      {figure > 1 && (
        <Pic
          path={`${SCENE}hoe`}
          size={[96 * SCALE, 380 * SCALE]}
          anchor={[18 / 96, 192 / 380]}
          x={124 * SCALE}
          y={-66 * SCALE}
          angle={5}
        >
          <Wave of="angle" by={4.5} every={1.4 + figure / 10} />
        </Pic>
      )}
      {figure > 1 && <Pic path={`${SCENE}arm/${figure}`} size={FIGURE} />}
    </node>
  </node>
);

interface PaddyFieldProps extends Place {
  size: Size;
  /** Figures from left to right. */
  figures: readonly number[];
  /** Distance between two figures. */
  step?: number;
}

/** Framed view of a rice field, with the nodes "workers/1" and so on. */
export const PaddyField = ({ size, figures, step = 211, ...place }: PaddyFieldProps) => (
  <node {...place}>
    <node name="view" size={size}>
      <Mask />
      <Pic path={`${SCENE}paddies`} size={[1066, 396]} y={(size[1] - 396) / 2} />
      <node name="workers" y={29 - (396 - size[1]) / 2}>
        {figures.map((figure, index) => (
          <Worker
            name={String(index + 1)}
            figure={figure}
            x={(index - (figures.length - 1) / 2) * step + 16}
          />
        ))}
      </node>
    </node>
    <Part part="ui/kit/pictureFrame" name="frame" size={[size[0] + 16, size[1] + 16]} />
  </node>
);

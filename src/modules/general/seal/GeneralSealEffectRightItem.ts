import { GeneralSealEffectItem } from './GeneralSealEffectItem';

/** A line of the shares. */
export class GeneralSealEffectRightItem extends GeneralSealEffectItem {}

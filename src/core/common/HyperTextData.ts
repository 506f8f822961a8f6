/** Coloured part of a toast. */
export class HyperTextData {
  constructor(
    public text = '',
    /** "rrggbb", with or without "#" or "0x" before it, or a number. */
    public color: string | number = '66ff33',
  ) {}
}

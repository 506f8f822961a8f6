/** A city of the new world as a node of the road net. */
export class CityPoint {
  /** The neighbours; a city joined by two roads is listed twice. */
  readonly roundCity: CityPoint[] = [];

  /** The city from which the running search has come here. */
  parent?: CityPoint;

  constructor(readonly ident: number) {}

  addRoundCity(city: CityPoint): void {
    this.roundCity.push(city);
  }
}

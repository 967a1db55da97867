// CLOCK='2027-02-28T23:30+01:00' npm test plays as if it were that moment: who imports this lives then, and so does
// whatever process it starts. Timers run on as always.
const { env } = process
env.CLOCK_SHIFT ??= String(env.CLOCK ? Date.parse(env.CLOCK) - Date.now() : 0)

/** In milliseconds. */
export const shift = Number(env.CLOCK_SHIFT)
if (Number.isNaN(shift)) throw new Error(`CLOCK is no moment like 2027-02-28T23:30+01:00: ${env.CLOCK}`)

/** Moves a world's own clock. It stands alone, as browsers get its text. */
export function moveClock(by: number, world: { Date: DateConstructor } = globalThis) {
  const Real = world.Date
  world.Date = class Moved extends Real {
    constructor(...parts: []) {
      if (parts.length > 0) super(...parts)
      else super(Real.now() + by)
    }
    static now() {
      return Real.now() + by
    }
  } as DateConstructor
}

if (shift) moveClock(shift)

const { testEnvironment } = require('jest-expo/jest-preset')
const { moveClock, shift } = require('../sandbox/clock.mts')
const Environment = require(testEnvironment)

// Before it ends, a process hands back all its memory piece by piece. On a busy machine that takes a worker longer than
// the half second that jest allows, and jest blames the tests for timers left open. Leaving by `exit` skips it.
if (process.send) process.once('exit', () => process.exit())

module.exports = class extends Environment {
  constructor(...settings) {
    super(...settings)
    if (shift) moveClock(shift, this.global)
  }
}

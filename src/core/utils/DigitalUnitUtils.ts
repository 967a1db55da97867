/** File sizes, which the school tells in kilobytes. */
export const DigitalUnitUtils = {
  /** "640 KB", "1.25 MB" */
  humanizeUnit(kilobytes: number): string {
    if (kilobytes > 1_000_000) return `${(kilobytes / 1_000_000).toFixed(2)} GB`
    if (kilobytes > 1000) return `${(kilobytes / 1000).toFixed(2)} MB`
    return `${kilobytes} KB`
  },

  /** No upload asks it: the school itself refuses what is too large, with a 413. */
  isSizeExceedingLimit: (size: number, limit = 500) => size > limit * 1024,
}

type Channels = [red: number, green: number, blue: number]

const channels = (color: string) =>
  [1, 3, 5].map(start => Number.parseInt(color.slice(start, start + 2), 16)) as Channels

/** How bright a colour is to the eye, from 0 to 1. */
function luminance(color: Channels) {
  const [red, green, blue] = color.map(value => {
    const part = value / 255
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  }) as Channels
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** The colour of a text on a light ground ("#rrggbb"), darkened as far as small letters need it to be read. */
export function readableOn(ground: string, text: string) {
  const limit = (luminance(channels(ground)) + 0.05) / 4.5 - 0.05
  let color = channels(text)
  while (luminance(color) > limit) color = color.map(value => Math.floor(value * 0.95)) as Channels
  return `rgb(${color.join(', ')})`
}

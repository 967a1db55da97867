import { createContext, type ReactNode, useContext } from 'react'
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import type { Manifest } from '@/core/api/tenant'
import { tenantConfig } from '@/core/config/tenantConfig'

const shades = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const
type Shade = (typeof shades)[number]
const ramp = (...colors: string[]) =>
  Object.fromEntries(shades.map((shade, i) => [shade, colors[i]])) as Record<Shade, string>

const gray = ramp(
  ...['#F7F9F9', '#EEF2F1', '#DFE5E4', '#C8D1CF', '#9AA6A4', '#6B7876', '#54605E', '#414C4A', '#2B3433', '#192120'],
)
const red = ramp(
  ...['#FDF3F2', '#FBE3E1', '#F6C6C2', '#EC9A94', '#DF6A62', '#CB4238', '#B1332A', '#932A22', '#78241E', '#5C1D19'],
)
const families = {
  primary: tenantConfig.theme.primary as Record<Shade, string>,
  secondary: ramp(
    ...['#FDF6EC', '#FAE9D0', '#F4D2A1', '#ECB76D', '#E29C42', '#C97F24', '#A4651A', '#824F16', '#643E15', '#493012'],
  ),
  success: ramp(
    ...['#F0FAF3', '#DCF3E3', '#B9E6C7', '#8AD3A1', '#54B976', '#237F47', '#1D6B3B', '#195A32', '#164A2A', '#123B22'],
  ),
  error: red,
  danger: red,
  info: ramp(
    ...['#F0F6FC', '#DCEAF8', '#BAD5F1', '#8DB9E6', '#5997D6', '#2C6EB6', '#245C9A', '#204E81', '#1D4169', '#193553'],
  ),
  warning: ramp(
    ...['#FEF9EB', '#FCF0CC', '#F8DF97', '#F2C95A', '#E8B02B', '#C78F13', '#9C6D0F', '#7B5511', '#624413', '#4A3411'],
  ),
  gray,
  blueGray: ramp(
    ...['#F4F7F9', '#E7EDF1', '#D1DBE2', '#AFBDC8', '#8496A5', '#62778A', '#4E6072', '#404F5E', '#2E3A46', '#1D2630'],
  ),
  green: ramp(
    ...['#EFF9F1', '#DAF1DF', '#B5E3BF', '#85CE96', '#52B36A', '#33954D', '#26793C', '#206132', '#1C4E2A', '#173F23'],
  ),
}

/** Ink at a given strength: text, hairlines and shadows all come from it. */
const ink = (strength: number) => `rgba(8, 20, 19, ${strength})`

const colors = {
  white: '#FFFFFF',
  white64: 'rgba(255, 255, 255, 0.64)',
  black: '#081413',
  darkBlack: '#040A0A',
  black87: ink(0.87),
  // A little stronger than their names say, so that small text in them still reads on a tinted ground.
  black60: ink(0.68),
  black54: ink(0.64),
  black48: ink(0.62),
  black38: ink(0.38),
  black24: ink(0.24),
  black20: ink(0.2),
  black12: ink(0.12),
  black04: ink(0.04),
  gray64: 'rgba(84, 96, 94, 0.64)',
  gray32: tenantConfig.theme.primary32,
  turquoiseBlue: '#F4FAF9',
  lightTurquoiseBlue: '#E6F5F3',
  babyBlue: '#E8F3FA',
  blueLight: '#D5E8F5',
  bluishPurple: '#5A62B8',
  whiteSmoke: '#F4F6F6',
  lightPink: '#FBEDEC',
  red8: 'rgba(203, 66, 56, 0.08)',
  paleRed12: 'rgba(203, 66, 56, 0.12)',
  paleRed50: 'rgba(203, 66, 56, 0.5)',
  primary12: tenantConfig.theme.primary12,
  primary24: tenantConfig.theme.primary24,
  fog12: tenantConfig.theme.primary12,
  fog50: tenantConfig.theme.primary50,
  transparent: 'transparent',
}

export type ColorFamily = keyof typeof families
export type ColorToken = `${ColorFamily}.${Shade}` | keyof typeof colors

/** Widths from which a responsive value list takes its next entry; apart from the kit's own width tiers. */
export const breakpoints = { sm: 480, md: 640, lg: 1024, xl: 1200, '2xl': 1536 } as const

export const fonts = { regular: 'Montserrat-Regular', semiBold: 'Montserrat-SemiBold', bold: 'Montserrat-Bold' }

export type Theme = {
  color: (token: ColorToken) => string
  /** Steps of the 4-pixel grid. */
  space: (steps: number) => number
  radius: { sm: number; md: number; lg: number; full: number }
  /** Shadows for what floats: 1 rests on the page, 3 lies above everything. */
  shadow: (level: 1 | 2 | 3) => ViewStyle
}

const shadows: Record<1 | 2 | 3, ViewStyle> = {
  1: { boxShadow: `0 1px 2px ${ink(0.08)}, 0 1px 6px ${ink(0.04)}` },
  2: { boxShadow: `0 2px 4px ${ink(0.06)}, 0 4px 16px ${ink(0.08)}` },
  3: { boxShadow: `0 4px 8px ${ink(0.06)}, 0 16px 48px ${ink(0.16)}` },
}

/** The kit's theme, with the tenant's palette laid over it once the manifest has come. */
export function createTheme(palette?: Manifest['theme']): Theme {
  const tenant: Partial<Record<ColorToken, string>> = palette?.primary
    ? {
        primary12: palette.primary12,
        primary24: palette.primary24,
        fog12: palette.primary12,
        fog50: palette.primary50,
        gray32: palette.primary32,
      }
    : {}
  const themed = { ...families, primary: palette?.primary ?? families.primary }
  return {
    color(token) {
      const [family, shade] = token.split('.') as [ColorFamily, string | undefined]
      if (shade) return themed[family][Number(shade) as Shade]
      return tenant[token] ?? colors[token as keyof typeof colors]
    },
    space: steps => steps * 4,
    radius: { sm: 4, md: 8, lg: 16, full: 999 },
    shadow: level => shadows[level],
  }
}

/** The theme without a tenant's palette. */
export const customTheme = createTheme()

const ThemeContext = createContext<Theme>(customTheme)
export const useTheme = () => useContext(ThemeContext)

export function ThemeProvider({ theme, children }: { theme: Theme; children: ReactNode }) {
  return <ThemeContext.Provider value={theme}>{children}</ThemeContext.Provider>
}

/** Styles written once beside a component and built once for each theme. */
export function themed<S extends Record<string, ViewStyle | TextStyle | ImageStyle>>(make: (theme: Theme) => S) {
  const built = new WeakMap<Theme, S>()
  return () => {
    const theme = useTheme()
    let styles = built.get(theme)
    if (!styles) {
      styles = StyleSheet.create(make(theme)) as S
      built.set(theme, styles)
    }
    return styles
  }
}

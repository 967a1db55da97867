import { useLayoutEffect, useRef, useState } from 'react'
import { type HostInstance, type KeyDownEvent, Platform, Pressable, View } from 'react-native'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { UIText } from '@/ui/basics/UIText'
import { LuPillToggle } from '@/ui/choices/LuPillToggle'
import { themed } from '@/ui/theme/theme'
import { ClockFace } from './ClockFace'
import { PickerDialog } from './PickerDialog'

type ClockDialogProps = {
  label: string
  /** "HH:mm"; without it the clock shows the current time. */
  start?: string
  onCancel: () => void
  onConfirm: (time: string) => void
}

type Part = 'hours' | 'minutes'

const parts = {
  hours: { name: 'Hour', count: 24, labels: '12 1 2 3 4 5 6 7 8 9 10 11'.split(' ') },
  minutes: { name: 'Minute', count: 60, labels: '00 05 10 15 20 25 30 35 40 45 50 55'.split(' ') },
}
const pad = (number: number | string) => String(number).padStart(2, '0')

const useStyles = themed(theme => ({
  digits: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.space(2) },
  part: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 68,
    height: 56,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('gray.100'),
  },
  active: { backgroundColor: theme.color('primary.100') },
}))

/** A clock for the thumb, and digits above it for those who type: "1405" is five past two in the afternoon. */
export function ClockDialog({ label, start, onCancel, onConfirm }: ClockDialogProps) {
  const styles = useStyles()
  const [time, setTime] = useState(() => {
    const [hours = 0, minutes = 0] = (start || dayjs().format('HH:mm')).split(':').map(Number)
    return { hours, minutes }
  })
  /** Nobody has meant the minute at which the clock was opened: who chooses two o’clock wants it on the hour. */
  const [areMinutesMeant, setMinutesMeant] = useState(Boolean(start))
  const [active, setActive] = useState<Part>('hours')
  const [typed, setTyped] = useState('')
  const activePart = useRef<HostInstance>(null)
  const noon = time.hours < 12 ? 0 : 12

  // biome-ignore lint/correctness/useExhaustiveDependencies: keys go to the part that has its turn
  useLayoutEffect(() => {
    setTyped('')
    if (Platform.OS === 'web') activePart.current?.focus()
  }, [active])

  function set(part: Part, value: number) {
    const isOnTheHour = part === 'hours' && !areMinutesMeant
    setTime(time => ({
      ...time,
      ...(isOnTheHour && { minutes: 0 }),
      [part]: (value + parts[part].count) % parts[part].count,
    }))
    if (part === 'minutes') setMinutesMeant(true)
  }
  const setHalf = (noon: number) => setTime(time => ({ ...time, hours: (time.hours % 12) + noon }))
  const confirm = () => onConfirm(DateUtils.serializeTime(time.hours, time.minutes))

  function turn(fraction: number, isDrag: boolean) {
    const label = Math.round(fraction * 12) % 12
    if (active === 'hours') set('hours', label + noon)
    else set('minutes', isDrag ? Math.round(fraction * 60) : label * 5)
  }

  function enter(digit: string) {
    const { count } = parts[active]
    const text = Number(typed + digit) < count ? typed + digit : digit
    const number = Number(text)
    // "09" and "14" are hours of the whole day, "9" is one of the half on show.
    const isOfHalf = active === 'hours' && text[0] !== '0' && number <= 12
    set(active, isOfHalf ? (number % 12) + noon : number)
    const isWhole = text.length === 2 || number * 10 >= count
    setTyped(isWhole ? '' : text)
    if (isWhole) setActive('minutes')
  }

  function press(event: KeyDownEvent) {
    const key = event.nativeEvent.key.toLowerCase()
    const value = time[active]
    const action = {
      arrowup: () => set(active, value + 1),
      arrowdown: () => set(active, value - 1),
      arrowleft: () => setActive('hours'),
      arrowright: () => setActive('minutes'),
      ':': () => setActive('minutes'),
      a: () => setHalf(0),
      p: () => setHalf(12),
      enter: confirm,
    }[key]
    if (/^\d$/.test(key)) enter(key)
    else if (action) action()
    else return
    event.preventDefault()
  }

  const digits = (part: Part) => {
    const { name, count } = parts[part]
    const text = pad(part === 'hours' ? time.hours % 12 || 12 : time.minutes)
    const isActive = part === active
    return (
      <Pressable
        ref={isActive ? activePart : undefined}
        role={Platform.OS === 'web' ? 'spinbutton' : 'slider'}
        aria-label={name}
        aria-valuenow={time[part]}
        aria-valuemin={0}
        aria-valuemax={count - 1}
        aria-valuetext={part === 'hours' ? `${text} ${noon ? 'PM' : 'AM'}` : text}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          set(part, time[part] + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
        onFocus={() => setActive(part)}
        onPress={() => setActive(part)}
        onKeyDown={press}
        style={[styles.part, isActive && styles.active]}
      >
        <UIText size={32} color={isActive ? 'primary.800' : 'black87'}>
          {isActive && typed ? pad(typed) : text}
        </UIText>
      </Pressable>
    )
  }

  return (
    <PickerDialog label={label} onCancel={onCancel} onConfirm={confirm} closesOnPressOutside>
      <View style={styles.digits}>
        {digits('hours')}
        <UIText size={32}>:</UIText>
        {digits('minutes')}
        <LuPillToggle
          width={112}
          value={noon}
          onChange={setHalf}
          options={[
            { label: 'AM', value: 0 },
            { label: 'PM', value: 12 },
          ]}
        />
      </View>
      <ClockFace
        labels={parts[active].labels}
        turn={active === 'hours' ? (time.hours % 12) / 12 : time.minutes / 60}
        onTurn={turn}
        onRelease={() => setActive('minutes')}
      />
    </PickerDialog>
  )
}

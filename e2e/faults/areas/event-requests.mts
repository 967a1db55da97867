import { press, type Screens, type Writes } from '../describe.mts'

const board = { who: 'admin', at: '/calendar/event-requests' }

export const writes: Writes = {
  'updateEvent: rejecting on the board': {
    ...board,
    open: page => press(page, /^Reject Watch Me Work, Mara Brunner, /),
    fill: { Reason: 'The hall is taken' },
    request: 'PUT /events/*',
    send: 'Confirm',
  },
}

export const screens: Screens = { 'event requests': board }

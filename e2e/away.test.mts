/*
 * Checks that a page left open, or come back to, catches up with changes made elsewhere without
 * losing what its user has loaded, ticked or typed. Browsers signed in as admin or parent show the
 * old state first; then requests over a separate superadmin line change the data, and the page is
 * given a focus event or a step through the app. The order matters: a page opened after the change
 * would show the new name anyway and prove nothing. The renames of the first test come from a
 * table that pairs each old and new name with the addresses where it appears.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { roomId } from '../sandbox/seeds/rooms.mts'
import { desk, filterOf, type Line, newToken, openBrowser, openLine, openSchool, phone, signIn } from './school.mts'

openSchool()

const lena = idOf('Lena Brunner of parent@oakvane.test')
const mara = idOf('parent@oakvane.test')
const forestCamp = idOf('camp Forest Camp')
const simon = idOf('tour of Simon Arnold')
const sportsDay = loungeId('Photos', 'Sports day')

/** What others rename meanwhile, and who has the lists open in which it stands. */
const renamed: { from: string; to: string; rename: (ask: Line) => Promise<unknown>; lists: [string, string[]][] }[] = [
  {
    from: 'Lena Brunner',
    to: 'Lenchen Brunner',
    async rename(ask) {
      // The profile is read first and sent back whole, so the request differs from what is stored
      // in first_name alone.
      const { basic_profile } = (await ask(`GET /children/${lena}`)).child
      return ask(`PUT /children/${lena}`, { child: { basic_profile: { ...basic_profile, first_name: 'Lenchen' } } })
    },
    lists: [
      ['admin', ['/students', `/students/${lena}`, '/attendance', '/meals', '/billing']],
      ['parent', ['/my-child', `/my-child/${lena}/general`, `/my-child/${lena}/health`, '/my-bills']],
    ],
  },
  {
    from: 'Mara Brunner',
    to: 'Marietta Brunner',
    rename: ask =>
      ask(`PUT /users/${mara}/update_profile`, { user: { profile_attributes: { first_name: 'Marietta' } } }),
    lists: [['admin', ['/uam/parents', `/uam/parents/${mara}`]]],
  },
  {
    from: 'Acorn',
    to: 'Quince',
    rename: ask => ask(`PUT /groups/${roomId('Acorn')}`, { group: { name: 'Quince', capacity: 18 } }),
    lists: [['admin', ['/groups']]],
  },
  {
    from: 'Morning Circle',
    to: 'Fire drill',
    async rename(ask) {
      // The event is looked up by its old name among today's, so this can run just once. The first
      // match is taken; an empty answer would fail at event.ref_id.
      const filter = { period: 'daily', start_date: today(), state: [] }
      const [event] = (await ask(`GET /events?query=Morning+Circle&${filterOf(filter)}`)).events
      return ask(`PUT /events/${event.ref_id}`, { event: { name: 'Fire drill' } })
    },
    lists: [
      ['admin', ['/calendar']],
      ['parent', ['/my-calendar']],
    ],
  },
  {
    from: 'Forest Camp',
    to: 'Kite Camp',
    async rename(ask) {
      const { camp } = await ask(`GET /camps/${forestCamp}`)
      return ask(`PUT /camps/${forestCamp}`, { camp: { ...camp, name: 'Kite Camp' } })
    },
    lists: [['admin', ['/store?item=camp']]],
  },
  {
    from: 'Simon Arnold',
    to: 'Simeon Arnold',
    async rename(ask) {
      const { tour } = await ask(`GET /tours/${simon}`)
      // A spread copies one level deep, so the nested suppliant is rebuilt on its own to keep its
      // other fields.
      const suppliant = { ...tour.suppliant, first_name: 'Simeon' }
      return ask(`PUT /tours/${simon}`, { tour: { ...tour, suppliant }, recaptcha_token: await newToken('bookTour') })
    },
    lists: [['admin', ['/leads?view=tours']]],
  },
  {
    from: 'Sports day',
    to: 'Summer games',
    rename: ask => ask(`PUT /folders/${sportsDay}`, { folder: { name: 'Summer games' } }),
    lists: [
      ['admin', ['/lounge']],
      ['parent', ['/my-lounge']],
    ],
  },
]

/**
 * Resolves once the event has been dispatched, not once the page has read its data again, so
 * callers have to wait for the new text themselves.
 */
const returnTo = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('focus')))

test('who returns to the window finds in every list what others have done meanwhile', async () => {
  // One browser for each role: the pages opened below share the context, and so the session, of
  // the viewer that signed in.
  const viewers: Record<string, Page> = { admin: await openBrowser(desk), parent: await openBrowser(desk) }
  for (const [who, viewer] of Object.entries(viewers)) await signIn(viewer, who)
  const windows: { page: Page; to: string }[] = []
  for (const { from, to, lists } of renamed)
    for (const [who, addresses] of lists)
      for (const address of addresses) {
        const page = await viewers[who]!.context().newPage()
        page.setDefaultTimeout(60_000)
        await page.goto(address)
        // The old name has to be on the page before anything is renamed. Otherwise the first load
        // could already bring the new one.
        await page.getByText(from).first().waitFor()
        windows.push({ page, to })
      }

  // The renames start when all eighteen pages stand open, so each page has missed its change.
  const others = await openLine('superadmin')
  for (const { rename } of renamed) await rename(others)
  for (const { page, to } of windows) {
    // count() doesn't wait: at this moment the new name must still be absent, which shows that it
    // is the return that brings it. The address is the message, to tell which page failed.
    assert.equal(await page.getByText(to).count(), 0, page.url())
    await returnTo(page)
    await page.getByText(to).first().waitFor()
  }
})

test('whoever returns finds what was loaded, scrolled to, ticked and typed as they left it', async () => {
  const [album, list, form] = [await openBrowser(phone), await openBrowser(desk), await openBrowser(phone)]
  await signIn(album, 'parent')
  await album.goto(`/my-lounge/${sportsDay}`)
  await album.getByRole('button', { name: 'Load more' }).click()
  await album.getByRole('heading', { name: 'Photos (48)' }).waitFor()
  // The photo at index 30 is the thirty-first. A press on "Load more" adds 24, as 48 turning into
  // 72 shows below, so this one would vanish if just the first batch were read again.
  const photo = album.getByRole('link', { name: /jpg$/ }).nth(30)
  await photo.scrollIntoViewIfNeeded()
  // The box is measured from the viewport, so an equal one later means that neither the scroll
  // position nor the layout above the photo has moved.
  const place = await photo.boundingBox()

  await signIn(list, 'admin')
  await list.goto('/attendance')
  await list.getByRole('searchbox').fill('brunner')
  await list.getByRole('button', { name: 'Filter Age Group' }).click()
  await list.getByRole('dialog').getByRole('checkbox', { name: 'Primary' }).click()

  await signIn(form, 'parent')
  await form.goto(`/my-child/${lena}/general?mode=edit-profile`)
  const [firstName, lastName] = ['First Name', 'Last Name'].map(name => form.getByRole('textbox', { name }))
  // Just the first name is touched. The last name stays as loaded, so that the two fields can be
  // told apart after the return.
  await firstName!.fill('Leni')

  const others = await openLine('superadmin')
  await others(`PUT /folders/${sportsDay}`, { folder: { name: 'Summer games' } })
  const { basic_profile } = (await others(`GET /children/${lena}`)).child
  await others(`PUT /children/${lena}`, { child: { basic_profile: { ...basic_profile, last_name: 'Wyss Brunner' } } })
  for (const page of [album, list, form]) await returnTo(page)

  // The new folder name proves that fresh data has arrived; the checks of count and place would
  // pass on the old data, too.
  await album.getByText('Summer games').first().waitFor()
  await album.getByRole('heading', { name: 'Photos (48)' }).waitFor()
  assert.deepEqual(await photo.boundingBox(), place)
  // Who comes back by a press on "Load more" gets more, while the list is still being read again.
  const { promise: isPressed, resolve: press } = Promise.withResolvers<void>()
  // Holds back each read of the photos until press() is called, so that the click below surely
  // falls into the time of the refetch.
  await album.route('**/assets?*', route => isPressed.then(() => route.continue()))
  // The wait for the request is set up together with the return, since a request sent before
  // anyone listens would be missed.
  await Promise.all([album.waitForRequest('**/assets?*'), returnTo(album)])
  await album.getByRole('button', { name: 'Load more' }).click()
  press()
  await album.getByRole('heading', { name: 'Photos (72)' }).waitFor()

  // The same goes for whoever returns from another tab of the app.
  await album.getByRole('link', { name: 'My Child' }).click()
  // Waits until the other tab really shows, so that the folder is renamed while its own page is
  // out of view.
  await album.getByRole('link', { name: 'Lena' }).waitFor()
  await others(`PUT /folders/${sportsDay}`, { folder: { name: 'Winter games' } })
  await album.getByRole('link', { name: 'Lounge' }).click()
  await album.getByText('Winter games').first().waitFor()
  await album.getByRole('heading', { name: 'Photos (72)' }).waitFor()

  await list.getByText('Lena Wyss Brunner').waitFor()
  // The filter dialog is still open and hides the rest from the accessibility tree, hence
  // includeHidden.
  assert.equal(await list.getByRole('searchbox', { includeHidden: true }).inputValue(), 'brunner')
  await list.getByRole('dialog').getByRole('checkbox', { name: 'Primary', checked: true }).waitFor()
  // An input's value is a property and no text to search for, so it is polled in the page. Once
  // the untouched last name has followed the server, the typed first name can be checked for
  // having survived the same update.
  await form.waitForFunction(
    field => (field as HTMLInputElement).value === 'Wyss Brunner',
    await lastName!.elementHandle(),
  )
  assert.equal(await firstName!.inputValue(), 'Leni')
})

test('whoever goes back and forth within the app sees each page as it stands now', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  const others = await openLine('superadmin')
  const filter = { period: 'daily', start_date: today(), state: [] }
  const [event] = (await others(`GET /events?query=Puppet+Theatre&${filterOf(filter)}`)).events
  const open = () => page.getByRole('button', { name: /^Puppet Theatre, / }).click()
  await page.goto('/my-calendar')
  await open()
  await page.getByRole('heading', { name: 'Puppet Theatre' }).waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await others(`PUT /events/${event.ref_id}`, { event: { description: 'Bring a cushion' } })
  // The same event is opened a second time, so its details, already seen once, must not be shown
  // as they were then.
  await open()
  await page.getByText('Bring a cushion').waitFor()

  await page.getByRole('link', { name: 'My Child' }).click()
  await page.getByRole('link', { name: 'Lena' }).click()
  await page.getByRole('link', { name: 'Basic Information' }).click()
  // Without this wait, goBack could start from the page before and end up one step too far back.
  await page.waitForURL('**/general*')
  const { basic_profile } = (await others(`GET /children/${lena}`)).child
  await others(`PUT /children/${lena}`, { child: { basic_profile: { ...basic_profile, first_name: 'Lenchen' } } })
  await page.goBack()
  await page.getByRole('heading', { name: 'Lenchen' }).waitFor()
})

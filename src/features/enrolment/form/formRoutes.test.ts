import { readdirSync } from 'node:fs'

const app = `${__dirname}/../../../app`

/** The pages below a path of the app, but for the layouts around them, which differ by who comes there. */
const pagesIn = (path: string) =>
  readdirSync(`${app}/${path}`, { recursive: true, encoding: 'utf8' })
    .filter(file => /(?<!_layout)\.tsx$/.test(file))
    .sort()

test('each page of the registration form opens under every path that leads to it', () => {
  const ofOffice = pagesIn('(app)/leads/form')
  expect(ofOffice).toContain('children/add/health.tsx')
  // Only families read their registration back, and pay.
  expect(pagesIn('onboarding/form').filter(file => !file.startsWith('review/'))).toEqual(ofOffice)
  expect(pagesIn('(app)/(tabs)/my-profile/[userId]/children').map(file => `children/${file}`)).toEqual(
    ofOffice.filter(file => file.startsWith('children/')),
  )
})

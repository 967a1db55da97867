import type { ComponentType } from 'react'
import { lazyScreen } from '@/shell/pages/lazyScreen'

/** The kit by what it is for, each section in a file of its own. */
export const sections: Record<string, { title: string; Section: ComponentType }> = {
  buttons: { title: 'Buttons and loaders', Section: lazyScreen(() => import('./ButtonsSection')) },
  fields: { title: 'Text fields', Section: lazyScreen(() => import('./FieldsSection')) },
  forms: { title: 'Forms and addresses', Section: lazyScreen(() => import('./FormsSection')) },
  dates: { title: 'Dates and times', Section: lazyScreen(() => import('./DatesSection')) },
  choices: { title: 'Choices', Section: lazyScreen(() => import('./ChoicesSection')) },
  menus: { title: 'Menus and popovers', Section: lazyScreen(() => import('./MenusSection')) },
  costs: { title: 'Costs', Section: lazyScreen(() => import('./CostsSection')) },
  plans: { title: 'Care plans', Section: lazyScreen(() => import('./PlansSection')) },
  dialogs: { title: 'Dialogs', Section: lazyScreen(() => import('./DialogsSection')) },
  panels: { title: 'Side panels', Section: lazyScreen(() => import('./PanelsSection')) },
  tabs: { title: 'Tabs, accordions, steps', Section: lazyScreen(() => import('./TabsSection')) },
  lists: { title: 'Lists and tables', Section: lazyScreen(() => import('./ListsSection')) },
  people: { title: 'People and rooms', Section: lazyScreen(() => import('./PeopleSection')) },
  files: { title: 'Files', Section: lazyScreen(() => import('./FilesSection')) },
  notes: { title: 'Notes and hints', Section: lazyScreen(() => import('./NotesSection')) },
  drawings: { title: 'Drawings', Section: lazyScreen(() => import('./DrawingsSection')) },
}

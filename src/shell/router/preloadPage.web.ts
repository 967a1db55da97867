import { ctx } from 'expo-router/_ctx'
import type { Preloadable } from '@/ui/basics/lazyPart'

const files: string[] = ctx.keys()

/** Every page of the app with the form of its address. Those without parameters come first. */
const pages = files
  .filter(file => !file.endsWith('/_layout.tsx'))
  .sort((a, b) => a.split('[').length - b.split('[').length)
  .map(file => {
    const address = file.replace(/^\.|\/\([^/]+\)|(\/index)?\.tsx$/g, '')
    return { file, form: new RegExp(`^${address.replace(/\[[^/]+\]/g, '[^/]+')}/?$`) }
  })

/** Loads the scripts of a page, and of the frames around it, before somebody opens it. */
export async function preloadPage(address: string) {
  const path = address.replace(/[?#].*/, '')
  const page = pages.find(({ form }) => form.test(path))
  if (!page) return
  const folders = page.file.split('/').slice(0, -1)
  const frames = folders.map((_, i) => `${folders.slice(0, i + 1).join('/')}/_layout.tsx`)
  const needed = [...frames.filter(frame => files.includes(frame)), page.file]
  await Promise.all(needed.map(file => (ctx(file) as { default?: Preloadable }).default?.preload?.()))
}

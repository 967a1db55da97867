import { Redirect } from 'expo-router'

export default function AssetIndexPage() {
  return <Redirect href="/lounge" />
}

import { Component, type ReactNode } from 'react'
import { rollbarClient } from '@/core/services/rollbarClient'

type CatchProps = {
  /** Another one is tried anew. */
  of: unknown
  children: ReactNode
  instead: (retry: () => void) => ReactNode
}

/** Reports what fails while it is drawn, and draws something else in its place: everything around it stands. */
export class Catch extends Component<CatchProps> {
  state = { hasFailed: false }
  static getDerivedStateFromError = () => ({ hasFailed: true })
  retry = () => this.setState({ hasFailed: false })

  componentDidCatch(error: Error) {
    rollbarClient.error('Gracefully caught by Error Boundary', error)
  }

  componentDidUpdate({ of }: CatchProps) {
    if (this.state.hasFailed && of !== this.props.of) this.retry()
  }

  render() {
    return this.state.hasFailed ? this.props.instead(this.retry) : this.props.children
  }
}
